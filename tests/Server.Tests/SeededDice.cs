using System.Reflection;
using Xunit.v3;

[assembly: Velda.Server.Tests.SeededDice]

namespace Velda.Server.Tests;

/// <summary>Every test meets the same chance every time.</summary>
sealed class SeededDiceAttribute : BeforeAfterTestAttribute
{
    public override void Before(MethodInfo methodUnderTest, IXunitTest test) => Dice.Shared = new Random(1);
}
