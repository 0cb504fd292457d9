using Sideline;
using RosterEntry = ZanraLobby2Game.CharacterInfo;
using RosterType = ZanraLobby2Game.CharacterType;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <summary>
/// A bare lobby: edits the record that a match begins with, player by player, and plays it or a stored replay.
/// </summary>
public sealed partial class UIDummyLobby : Singleton<UIDummyLobby>
{
    private const int Slots = 6;
    private const float SlotHeight = 80;

    /// <summary>The modes in the order in which they are offered, which has the empty one last.</summary>
    private static readonly Mode[] s_modes = [.. Enum.GetValues<Mode>().OrderBy(mode => (uint)mode)];

    /// <summary>The courts that there are.</summary>
    private static readonly int[] s_courts = [3, 5, 6];

    public DropDown gameModeDropdown = null!;
    public DropDown stageDropdown = null!;
    public Toggle bgm = null!;
    public InputField slotCountInput = null!;

    /// <summary>How many seconds a match lasts.</summary>
    public InputField gameTimeInput = null!;
    public SceneObject slotRoot = null!;
    public Template slot = null!;

    /// <summary>Offers the looks of all characters.</summary>
    public GameToolSelectHero models = null!;

    private readonly List<UISlotInfo> uiSlotInfoList = [];

    private static ZanraLobby2Game Match => ZanraLobby2Game.Instance;

    /// <summary>Takes a mode, and for one that this machine can play its number of players.</summary>
    public void OnGameModeSelected()
    {
        Match.gameMode = s_modes[gameModeDropdown.Value];
        if (GameModeHelper.singlePlay)
        {
            int count = Math.Max(GameModeHelper.GetCharacterCount(), 1);
            ChangeSlotCount(count);
            slotCountInput.Text = $"{count}";
        }
    }

    /// <summary>Takes a length that is one.</summary>
    public void OnGameTimeChanged()
    {
        if (GameToolPlayerPrefs.IsNumber(gameTimeInput.Text, out int seconds) && seconds > 0)
        {
            GameTime.matchDuration = seconds;
        }
    }

    /// <summary>Takes a number of players that there is room for, and leaves those who stay as they are.</summary>
    public void OnSlotCountChanged()
    {
        if (GameToolPlayerPrefs.IsNumber(slotCountInput.Text, out int count) && count <= Slots)
        {
            Resize(count);
            uiSlotInfoList.ForEach(each => each.UpdateUI());
        }
    }

    /// <summary>Keeps the record for the next time.</summary>
    public void OnSaveButtonClick()
    {
        NoteCourt();
        Match.Save();
    }

    /// <summary>Leaves. The lobby's matches are paid, and last as long as ever.</summary>
    public void Back()
    {
        GameTime.matchDuration = GameTime.MATCH_DURATION;
        LoneScene.Leave();
    }

    protected override void OnCreated() => LoneScene.Prepare();

    protected override void OnStart()
    {
        Match.replay = false;
        gameModeDropdown.SetOptions(s_modes.Select(mode => $"{mode}"));
        stageDropdown.SetOptions(s_courts.Select(court => $"Stage{court:000}"));
        (Mode mode, int court) = (Match.gameMode, Match.ChosenStage);
        mode = mode == Mode.NONE ? Mode.SINGLE_3ON3 : mode;

        // From the bottom up, so that the lists of each slot open over the next.
        for (int index = Slots - 1; index >= 0; index--)
        {
            UISlotInfo made = slot.Copy(slotRoot).Get<UISlotInfo>()!;
            made.Get<Place>()!.Y = new Extent(0, index * SlotHeight);
            made.SetCharacterCreateCmd(index);
            uiSlotInfoList.Insert(0, made);
        }

        slotCountInput.Text = $"{Match.characters.Count}";
        if (GameTime.matchDuration is not (GameTime.MATCH_DURATION or GameTime.EXTRA_MATCH_DURATION))
        {
            gameTimeInput.Text = $"{GameTime.matchDuration}";
        }

        gameModeDropdown.Value = Array.IndexOf(s_modes, mode);
        stageDropdown.Value = Math.Max(Array.IndexOf(s_courts, court), 0);
        bgm.IsOn = Match.bgm;
        PublicGameData.isLuaState = true;
    }

    /// <summary>Brings the record to so many players. Who was not there before is the first character.</summary>
    private static void Resize(int count)
    {
        List<RosterEntry> players = Match.characters;
        players.RemoveRange(Math.Min(count, players.Count), Math.Max(players.Count - count, 0));
        while (players.Count < count)
        {
            players.Add(new() { model = UISlotInfo.FirstModel, type = RosterType.AI_ORIGINAL });
        }
    }

    /// <summary>Brings the record to as many players as a mode has. Only then they take their sides.</summary>
    private void ChangeSlotCount(int count)
    {
        if (Match.characters.Count == count)
        {
            return;
        }

        Resize(count);
        foreach ((int seat, RosterEntry player) in Match.characters.Index())
        {
            player.team = seat * 2 < count ? 0u : 1u;
            player.type = seat == 0 ? RosterType.USER_ORIGINAL : RosterType.AI_ORIGINAL;
        }

        uiSlotInfoList.ForEach(each => each.UpdateUI());
    }

    private void NoteCourt() => (Match.stage, Match.bgm) = (s_courts[stageDropdown.Value], bgm.IsOn);
}
