namespace Velda.DebugCheck;

/// <summary>Logs in to the id service and asks for the status. Of keys and signatures the log shows only the beginning.</summary>
public class Q3idLoginTest : DeskScene
{
    static Q3IDManager Service => Q3IDManager.Instance;

    protected override void SetUp()
    {
        Buttons.Add("Login", static () => Service.Login(static (_, _) => Dump(), null));
        Buttons.Add("Status", static () => Service.UpdateQ3Status(static _ => Dump()));
    }

    static string Masked(string secret) => secret[..Math.Min(4, secret.Length / 4)] + "****";

    static void Dump() => Log.Info($"""
        UDKEY={Masked(Service.UdKey)}
        UDKEY SIG={Masked(Service.UdKeySignature)}
        UDKEY SIGTIMES={Service.UdkeySignTimeStamp}
        GDKEY COUNT={Service.GdkeyCount} MAX={Service.GdkeyMaxNum} {string.Join(' ', Service.GdKeys.Select(Masked))}
        IS_LINKED={Service.IsLinkedAccount}
        Q3iDSTATUS CODE={Service.StatusCode}
        Q3iDSTATUS NAME={Service.StatusName}
        Q3iDSTATUS POINT={Service.StatusPoint}
        """);
}
