using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>The character in the middle of the screen: his name, what he says, and how often he wins.</content>
public sealed partial class ZanraGame_Main
{
    /// <summary>Shares of fewer matches say nothing: who has lost his first would read that he loses all.</summary>
    private const int MatchesForShares = 5;

    /// <summary>The seconds after each of the last figures of a count.</summary>
    private static readonly double[] s_slowing = [0.1, 0.2, 0.2, 0.3, 0.3];

    public CharacterView? characterView;

    /// <summary>The skin that is shown.</summary>
    public int WillShowLobbyCharID;

    /// <summary>Its character's place among those that are owned.</summary>
    public int MyShowPlayerIndex;
    public Label txt_HeroName = null!;
    public Label txt_description = null!;
    public DrawingView img_HeroPosition = null!;
    public Label? ModelNameLabel;

    /// <summary>Holds the shares of wins and losses.</summary>
    public SceneObject Record = null!;
    public Label ModelWinRateLabel = null!;
    public Label ModelLoseRateLabel = null!;
    public Bar ModelWinRateSlider = null!;

    private Routine? _loadingModel;
    private Routine? _countingWins;
    private Routine? _countingLosses;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    /// <summary>Shows the skin that the player has chosen for the lobby.</summary>
    public void LoadCharacterData()
    {
        WillShowLobbyCharID = Account.ShowLobbyCharacterID;
        if (Catalogue.GetSkinDataByID(WillShowLobbyCharID) is not { } skin)
        {
            return;
        }

        int place = Account.playerList.FindIndex(character => character.characterID == skin.playerID);
        MyShowPlayerIndex = place < 0 ? MyShowPlayerIndex : place;
        ShowLobbyPlayer(WillShowLobbyCharID);
        SetLobbyHeroInfo2(skin.playerID);
    }

    /// <summary>
    /// Has the view show a skin in a moment, unless a window with a model of its own is open by then.
    /// </summary>
    public void ShowLobbyPlayer(int skinId) => Restart(ref _loadingModel, LoadModel(skinId));

    /// <summary>Shows a character's name, position and one of his lines.</summary>
    public void SetLobbyHeroInfo2(int characterId)
    {
        txt_HeroName.Text = Localization.Localize($"playername_{characterId}");
        txt_description.Text = GetRandomHeroChat(characterId);
        AssetBundleLoader.LoadSprite(
            $"assets/zanrashare/images/common/MetalUI/Position_{Catalogue.GetCharacterPositionByID(characterId)}.png",
            img_HeroPosition);
    }

    /// <summary>The same for a skin whose wins are known, under the name that came with them.</summary>
    public void SetLobbyHeroInfo(int skinId)
    {
        if (Account.ShowLobbyCharDic.TryGetValue(skinId, out LobbyPlayerData? record)
            && Catalogue.GetSkinDataByID(skinId) is { } skin)
        {
            SetLobbyHeroInfo2(skin.playerID);
            txt_HeroName.Text = record.PlayerName;
        }
    }

    /// <summary>One of a character's three lines; the last is the rarest.</summary>
    public string GetRandomHeroChat(int characterId) => CommonFunc.GetStrs(
        Localization.Localize($"PLAYCHAT_{characterId}"),
        '*',
        Chance.Show.Range(0, 100) switch
        {
            < 45 => 0,
            < 85 => 1,
            _ => 2,
        });

    /// <summary>Takes how often the shown character has played and won.</summary>
    public void OnSuccessGetInfo(string reply)
    {
        JToken detail = Reply.Detail(reply);
        (int total, int wins) = (detail.Int("game_total_num"), detail.Int("game_win_num"));
        Account.ShowLobbyCharDic.LobbyPlayerDataAddOrReplace(WillShowLobbyCharID, new LobbyPlayerData
        {
            PlayerName = Localization.Localize($"playername_{Catalogue.GetCharacterIDBySkinID(WillShowLobbyCharID)}"),
            TotalNum = total,
            WinNum = wins,
            LoseNum = total - wins,
            Rate = total > 0 ? (float)wins / total : 0,
        });
        ShowModelInfo(WillShowLobbyCharID);
    }

    /// <summary>
    /// Shows the shares of wins and losses of a skin. Those that have changed spin before they stand.
    /// </summary>
    public void ShowModelInfo(int skinId)
    {
        LobbyPlayerData record = Account.ShowLobbyCharDic.GetValueOrDefault(skinId) ?? new();
        SetLobbyHeroInfo(skinId);
        ModelNameLabel?.Text = record.PlayerName;
        Record.Active = record.TotalNum >= MatchesForShares;
        int wins = Percent(record.Rate);
        _countingWins?.Stop();
        _countingLosses?.Stop();
        ModelWinRateSlider.Value = record.Rate;
        ModelWinRateLabel.Text = $"{wins}";
        ModelLoseRateLabel.Text = $"{100 - wins}";
        if (Record.Active && record.preRate != record.Rate)
        {
            Restart(ref _countingWins, OnStartRateAni(ModelWinRateLabel, Percent(record.preRate), wins));
            Restart(ref _countingLosses, OnStartRateAni(ModelLoseRateLabel, 100 - Percent(record.preRate), 100 - wins));
            record.preRate = record.Rate;
        }

        static int Percent(float share) => (int)MathF.Round(share * 100);
    }

    /// <summary>
    /// A routine that spins a figure for two or three seconds, and then counts the last steps to its end. Whoever leaves the
    /// screen meanwhile finds that end when he is back.
    /// </summary>
    public IEnumerator OnStartRateAni(Label label, int start, int end)
    {
        try
        {
            yield return null;
            long until = UsersDataManager.now_dt + Chance.Show.Range(2, 4);
            label.Text = $"{start}";
            while (UsersDataManager.now_dt < until)
            {
                label.Text = $"{Chance.Show.Range(0, 99)}";
                yield return null;
            }

            int step = Math.Sign(end - start);
            int shown = Math.Clamp(end - (step * s_slowing.Length), 0, 100);
            for (int i = 0; shown != end; i++, shown += step)
            {
                label.Text = $"{shown}";
                yield return Wait.Seconds(s_slowing[i]);
            }
        }
        finally
        {
            label.Text = $"{end}";
        }
    }

    public void RefreshLobbyPlayer() => facade.SendMessageCommand("UpdateGameMainShowModel");

    public void HideLobbyPlayer() => facade.SendMessageCommand("HideGameMainShowModel");

    private IEnumerator LoadModel(int skinId)
    {
        yield return Wait.Seconds(0.5);
        Log.Info($"The lobby shows skin {skinId} under {KoPOPWINMgr.popWinList.Count} windows.");
        string[] withModels = [new MyUserInfoContext().LoadPath, new FirstChargeContext().LoadPath];
        if (!KoPOPWINMgr.popWinList.Intersect(withModels).Any())
        {
            characterView?.Object.Active = true;
            characterView?.LoadCharacterSkin(skinId, false, false, 2.14f, 3.4f, 0);
        }
    }
}
