namespace Fibra;

/// <summary>A received message that tells how its request went.</summary>
public interface IResultMessage
{
    RESULT_CODE ResultCode { get; }
    void setResult(RESULT_CODE value);
}
