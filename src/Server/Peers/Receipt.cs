namespace Velda.Server;

/// <summary>The store's word that something was bought.</summary>
public sealed record Receipt(string Id, string ProductId)
{
    public string ToText(Seal seal) => $"{Id};{ProductId};{seal.Sign(Id, ProductId)}";

    /// <summary>Null for what no store of ours has written.</summary>
    public static Receipt? Read(string text, Seal seal) =>
        text.Split(';') is [var id, var product, var signature] && seal.Fits(signature, id, product) ? new(id, product) : null;
}
