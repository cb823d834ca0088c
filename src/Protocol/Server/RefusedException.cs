namespace Fibra;

/// <summary>Ends the handling of a request anywhere on its way. The client gets the result alone.</summary>
public sealed class RefusedException(RESULT_CODE result) : Exception($"The request is refused: {result}")
{
    public RESULT_CODE Result => result;
}
