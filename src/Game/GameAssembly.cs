namespace Velda.Game;

/// <summary>Stands for this assembly where its components have to be registered.</summary>
public static class GameAssembly;
