using System.Globalization;
using Sideline;

/// <summary>One replay in the list: it can be watched, looked at as a result, or deleted.</summary>
public sealed class Ko_GameReplaySlot : ScrollableCell<Ko_GameReplayData>
{
    public DrawingView UserIcon = null!;
    public DrawingView UserPosition = null!;
    public SceneObject BattleWinImage = null!;

    /// <summary>Shown for a draw too.</summary>
    public SceneObject BattleLoseImage = null!;
    public Label BattleTimeLabel = null!;
    public Label BattleModeLabel = null!;
    public Label MyBattleScore = null!;
    public Label OtherBattleScore = null!;

    /// <summary>Shows a replay that is in no list.</summary>
    public void SetData(Ko_GameReplayData entry) => DataObject = entry;

    /// <summary>Leaves the lobby to watch it.</summary>
    public void OnReplay()
    {
        string path = Item.replayPath ?? "";
        string name = Path.GetFileNameWithoutExtension(
            path[(path.LastIndexOf(path.Contains('/') ? '/' : '\\') + 1)..]);
        if (!Zanra.ReplayManager.StoredFiles().Any(file => Path.GetFileNameWithoutExtension(file.Name) == name))
        {
            KoGameMainUIStart.Toast("REPLAYS_GONE");
            return;
        }

        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        (match.replay, match.replayFileName) = (true, name);
        match.Save();
        match.gameMode = Item.relayMode;
        UnreportedMatch.Begin(isPaid: false);
        Utile.LeaveLobby(Ko_GameMatchResult.NextScene);
    }

    /// <summary>Asks whether it is to be deleted. By the answer, the cell may show another.</summary>
    public void OnDelete()
    {
        int id = Item.replayID;
        KoPOPWindowUI.instance.ShowOkCancel(
            Localization.Localize("ReplayTip2"), null, "", "", () => Ko_GameReplay.instance?.OnDeleteReplay(id));
    }

    public void OnClickDetailBtn() => Ko_GameReplay.instance?.OnEnterGameDetail(Item);

    protected override void Show(Ko_GameReplayData entry)
    {
        int team = entry.Herolist.Find(row => row.charID == entry.CharID)?.team ?? 0;
        Likeness.Show(entry.CharID, UserIcon, UserPosition, team);
        BattleWinImage.Active = entry.win == 0;
        BattleLoseImage.Active = entry.win > 0;
        BattleTimeLabel.Text = new DateTime(Math.Clamp(entry.dt, 0, DateTime.MaxValue.Ticks))
            .ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        BattleModeLabel.Text = Localization.Localize(
            entry.IsRank ? "GameReplayMode16" : $"GameReplayMode{(int)entry.relayMode}");
        (MyBattleScore.Text, OtherBattleScore.Text) = ($"{entry.mainScore}", $"{entry.unMainScore}");
    }
}
