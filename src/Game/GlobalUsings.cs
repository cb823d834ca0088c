global using System.Numerics;
global using Common;
global using DvkLibrary;
global using R3;
global using Velda.Engine;
global using WgtLibrary;
