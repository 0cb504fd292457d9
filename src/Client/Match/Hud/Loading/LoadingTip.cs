using Sideline;

namespace Zanra;

/// <summary>The line of advice on a loading screen.</summary>
internal static class LoadingTip
{
    public const string POST_TIP = "MATCHRESULTTIP{0}";

    /// <summary>Shows one of some tips. Without any the log names the screen that lacks them.</summary>
    public static void Show(Label label, List<int> tips, string screen)
    {
        if (tips.Count == 0)
        {
            TypeDebug.err(TypeDebug.LogType.Exception, $"No data entered. Check {screen}.");
            return;
        }

        label.Text = Localization.Localize(string.Format(POST_TIP, RandomEx.Select(tips, Chance.Show)));
    }
}
