namespace Fibra;

public enum STATICS_TYPE { RETRY_COUNT, ERROR_COUNT, SEND_COUNT, RECV_COUNT, SEND_BYTE, RECV_BYTE, SIZEOF }

/// <summary>Counts what the request engine sends, receives and repeats.</summary>
public sealed class CStatics
{
    readonly ulong[] counter = new ulong[(int)STATICS_TYPE.SIZEOF];

    public void inc(STATICS_TYPE type, ulong n = 1) => counter[(int)type] += n;

    public ulong getCounter(STATICS_TYPE type) => counter[(int)type];
}
