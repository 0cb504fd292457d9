using System.Runtime.CompilerServices;

namespace BackEnd;

/// <summary>Waits for what another thread or process does, however busy the machine is.</summary>
public static class Eventually
{
    /// <summary>Only a test that fails waits for as long.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(3);

    public static void Holds(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
        => Assert.True(SpinWait.SpinUntil(condition, s_patience), $"This never came true: {what}");
}
