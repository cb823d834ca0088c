global using System.Numerics;
global using DvkLibrary;
global using R3;
global using Velda.Engine;
