namespace Velda;

/// <summary>What players who are not of age may pay in a month.</summary>
public static class PaymentLimit
{
    const uint Child = 0, Youth = 16;

    public static uint Of(AgeVerificationDialog.BtnType age) =>
        Q3idLimitAgeMstTable.Require(age == AgeVerificationDialog.BtnType.Btn15 ? Child : Youth).LimitPayment;

    /// <summary>What is left of it. Never less than nothing, even when the player was older before.</summary>
    public static uint LeftOf(AgeVerificationDialog.BtnType age, uint paid) => Of(age) is var limit && limit > paid ? limit - paid : 0;
}
