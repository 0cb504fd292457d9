using System.Globalization;
using Sideline;

/// <summary>One replay in the list: it can be watched, looked at as a result, or deleted.</summary>
public sealed class Ko_GameReplaySlot : ScrollableCell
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

    private Ko_GameReplayData _entry = new();

    public override void ConfigureCellData()
    {
        if (dataObject is Ko_GameReplayData entry)
        {
            SetData(entry);
        }
    }

    public void SetData(Ko_GameReplayData entry)
    {
        _entry = entry;
        UpdateUI();
    }

    public void UpdateUI()
    {
        int team = _entry.Herolist.Find(row => row.charID == _entry.CharID)?.team ?? 0;
        Likeness.Show(_entry.CharID, UserIcon, UserPosition, team);
        BattleWinImage.Active = _entry.win == 0;
        BattleLoseImage.Active = _entry.win > 0;
        BattleTimeLabel.Text = new DateTime(Math.Clamp(_entry.dt, 0, DateTime.MaxValue.Ticks))
            .ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        BattleModeLabel.Text = Localization.Localize(
            _entry.IsRank ? "GameReplayMode16" : $"GameReplayMode{(int)_entry.relayMode}");
        (MyBattleScore.Text, OtherBattleScore.Text) = ($"{_entry.mainScore}", $"{_entry.unMainScore}");
    }

    /// <summary>Leaves the lobby to watch it.</summary>
    public void OnReplay()
    {
        if (_entry.replayPath is not { Length: > 0 } path)
        {
            return;
        }

        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        match.replay = true;
        match.replayFileName = Path.GetFileNameWithoutExtension(
            path[(path.LastIndexOf(path.Contains('/') ? '/' : '\\') + 1)..]);
        match.Save();
        match.gameMode = _entry.relayMode;
        AudioManager.Instance.OnDestroyMgr();
        Ko_GameMatchResult.LeaveLobby();
    }

    /// <summary>Asks whether it is to be deleted.</summary>
    public void OnDelete()
        => KoPOPWindowUI.instance.ShowOkCancel(Localization.Localize("ReplayTip2"), Object, nameof(OnDeleteReplay), "");

    public void OnDeleteReplay() => Ko_GameReplay.instance?.OnDeleteReplay(_entry.replayID);

    public void OnClickDetailBtn() => Ko_GameReplay.instance?.OnEnterGameDetail(_entry);
}
