global using System.Numerics;
global using Common;
global using DvkLibrary;
global using Fibra;
global using R3;
global using Velda;
global using Velda.Engine;
global using WgtLibrary;
