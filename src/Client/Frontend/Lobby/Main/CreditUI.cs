using Sideline;

/// <summary>The sign on the main screen that says that the account's credit is low.</summary>
[StandIn("Credit is never lost, and so never shown.")]
public sealed class CreditUI : Component
{
    public void ShowCredit(bool showInfo)
    {
    }
}
