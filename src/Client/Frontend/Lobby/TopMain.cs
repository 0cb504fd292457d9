using Sideline;

/// <summary>The bar at the top of the lobby.</summary>
[StandIn("the top bar")]
public sealed class TopMain : Component
{
    public static TopMain? Instance;

    /// <summary>Has every top bar show the account's data anew.</summary>
    public static void NotifyTopMainUpdate()
    {
    }

    /// <summary>Hides the buttons of closed features.</summary>
    public void FunSwitch()
    {
    }

    /// <summary>Leaves the queue that a lost connection has ended.</summary>
    public void HideMatchTimerWhenDisconnect()
    {
    }

    /// <summary>Hides the queue's timer.</summary>
    public void CancleMatchInfo()
    {
    }
}
