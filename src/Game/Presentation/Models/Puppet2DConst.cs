/*
 * Gives the keys by which the controller's motion and expression lists are searched; the match is
 * exact, so each spelling, "angly" included, must agree with the names under which a model's
 * entries were added.
 */
namespace Velda;

/// <summary>The motions and faces that every living model has.</summary>
public static class Puppet2DConst
{
    public const string Motion_Idle = "idle", Motion_Successful = "successful", Motion_Failing = "failing";
    public const string Motion_Surprise = "surprise", Motion_Confusion = "confusion", Motion_Shy = "shy";

    public const string Expression_Base = "base", Expression_Smile = "smile", Expression_Laugh = "laugh";
    public const string Expression_Angly = "angly", Expression_Sadness = "sadness", Expression_Shy = "shy";
    public const string Expression_Kiss = "kiss", Expression_Damage = "damage", Expression_ClosingEyes = "closing_eyes";
}
