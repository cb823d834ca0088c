/*
 * Checks that payments of the month are taken off the limit of the age group: 20000 less 19000
 * leaves 1000, while 19000 against 5000 leaves 0 instead of wrapping around.
 */
using Xunit;

namespace Velda.Game.Tests;

public class PaymentLimitTests : StoreTest
{
    [Theory]
    [InlineData(AgeVerificationDialog.BtnType.Btn15, 4000, 1000)]
    [InlineData(AgeVerificationDialog.BtnType.Btn15, 5000, 0)]
    [InlineData(AgeVerificationDialog.BtnType.Btn15, 19000, 0)]
    [InlineData(AgeVerificationDialog.BtnType.Btn19, 19000, 1000)]
    public void WhatIsPaidThisMonthCounts(AgeVerificationDialog.BtnType age, uint paid, uint left)
    {
        LoadTable("Q3idLimitAge", "min_age,max_age,limit_payment", "0,15,5000", "16,19,20000");
        Assert.Equal(left, PaymentLimit.LeftOf(age, paid));
    }
}
