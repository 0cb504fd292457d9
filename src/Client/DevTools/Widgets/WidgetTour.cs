/*
 * Refresh fills both lists and shows the selected player; a clicked card calls Show with its own
 * row, so figure, name and height change together. The other methods each open one kind of window,
 * hint or effect, mostly with the same sample words. Some of them also use what is shown at the
 * time, such as the name or the selected index.
 */
using Sideline;

/// <summary>A screen with every part of the kit on it, and the example for new screens.</summary>
public sealed class WidgetTour : KoUIBehaviour
{
    private const int RowCount = 10_000;
    private const float Tallest = 230;

    public ScrollableAreaController Players = null!;
    public ScrollableAreaController Rows = null!;
    public CharacterFigure Figure = null!;
    public Label Name = null!;
    public Bar HeightBar = null!;
    public Label HeightNumber = null!;

    private static string Words => Localization.Localize("KIT_TOUR_WORDS");

    /// <inheritdoc/>
    public override void Refresh()
    {
        List<CharacterTable.Row> players = CharacterTable.GetRowList().FindAll(row => row.skin_index == 1);
        // Passing this screen along is what lets a card find it as its first object and call Show.
        Players.Refill(players, this);
        Rows.Refill(Enumerable.Range(1, RowCount).ToList());
        // Needs at least one row with skin index 1, and a selected index inside the filtered list.
        Show(players[Players.SelectIndex]);
    }

    /// <summary>Shows a player at full length.</summary>
    public void Show(CharacterTable.Row player)
    {
        Figure.Show(player.id);
        Name.Text = Localization.Localize($"playername_{player.characterid}");
        // The bar takes a share of 230, so a height of 184 fills it to 0.8.
        HeightBar.Value = player.height / Tallest;
        HeightNumber.Text = $"{player.height}";
    }

    /// <summary>
    /// The window gets the method by name together with its object, unlike AskPrice, which passes
    /// the method itself; Toast has to stay callable in both ways.
    /// </summary>
    public void Ask() => KoPOPWindowUI.instance.ShowOkCancel(Words, Object, nameof(Toast), "");

    public void AskPrice()
        => UIPopWindow.Instance.ShowOKCancel(Words, 800, UIPopWindow.MetalType.Coin, "", Toast, null);

    public void Toast() => Scene.Find<FloatingEffectPool>()?.OnClickShowFloatingEffect(Words, 0.8f, 1, isShow: true);

    public void Notice() => POPWindowShortUI.instance?.ShowOk(Words);

    public void Explain()
    {
        string title = Localization.Localize("KIT_TOUR_RULES");
        // The separator holds backslashes followed by the letter n, not real line breaks, and
        // stands between the nine copies.
        KoPOPWINMgr.ShowPOPWin(
            new GameRuleContext(title, Name.Text, string.Join("\\n\\n", Enumerable.Repeat(Words, 9))));
    }

    public void Warn() => UIWindowManager.instance.ShowUI(EUIID.WeakNetWindow, Localization.Localize("TipInfo26"));

    public void ShowHint() => Object.GetInChildren<PopTipUI>(inactiveToo: true)?.ShowTipUI(null, Words, "", true);

    public void EndStreak()
    {
        StayWinResetEffect? streak = Object.GetInChildren<StayWinResetEffect>(inactiveToo: true);
        streak?.Transform.Reset();
        // The index counts from 0, so the first player gives a streak of 1.
        streak?.ShowEffect(Players.SelectIndex + 1);
    }

    /// <summary>Opens the result screen with nothing to show. Its start object acts only once.</summary>
    public void ShowResult()
    {
        // The old start object has to go first, because a used one would not act again.
        Ko_GameResultStart.Instance?.Object.Destroy();
        new SceneObject("ResultStart").Add<Ko_GameResultStart>();
    }

    public void Reload() => UISceneMgr.instance.LoadSceneAsync("widgets", SceneLoading.LoadingType.ProgressBar);

    /// <summary>
    /// Without a canvas the tip gets the default position instead of the pointer's.
    /// </summary>
    public void ShowTip() => UiToolTip.Instance.ShowToolTip2(
        Name.Text, Words, Object, Canvas.Of(Object)?.ToCanvas(Input.Pointer) ?? default);

    public void HideTip() => UiToolTip.Instance.OnClose();
}
