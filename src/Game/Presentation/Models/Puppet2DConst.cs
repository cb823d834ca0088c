namespace Velda;

/// <summary>The motions and expressions that every model has.</summary>
public static class Puppet2DConst
{
    public const string Motion_Idle = "idle";
    public const string Motion_Successful = "successful";
    public const string Motion_Failing = "failing";
    public const string Motion_Surprise = "surprise";
    public const string Motion_Confusion = "confusion";
    public const string Motion_Shy = "shy";

    public const string Expression_Base = "base";
    public const string Expression_Smile = "smile";
    public const string Expression_Laugh = "laugh";
    public const string Expression_Angly = "angly";
    public const string Expression_Sadness = "sadness";
    public const string Expression_Shy = "shy";
    public const string Expression_Kiss = "kiss";
    public const string Expression_Damage = "damage";
    public const string Expression_ClosingEyes = "closing_eyes";
}
