using System.Collections;
using System.Globalization;
using System.Numerics;
using Sideline;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <summary>Covers the match until it starts: with one bar in single play, else with a card for every player.</summary>
public sealed partial class UILoading : Component
{
    private const int Cards = 6;

    /// <summary>The colours by <see cref="Character.GamePosition"/>.</summary>
    public List<Color> positionColors = [];

    /// <summary>The cards: three of the side that the record names first, then three of the other.</summary>
    public List<UILoadingCharacterSlot> loadingCharacterSlot = [];

    /// <summary>What the match does: it loads, or waits for somebody.</summary>
    public Label headline = null!;

    public Label loadingInfoLabel = null!;
    public SceneObject? singlePlayer;
    public SceneObject? multiPlayer;
    public UILocalLoadingSlider localLoadingSlider = null!;

    /// <summary>The numbers of the tips that may be shown.</summary>
    public List<int> tipDescIds = [];

    private static ZanraLobby2Game HandOff => ZanraLobby2Game.Instance;

    /// <summary>The cards that the mode takes, one side's after the other's.</summary>
    private int[] CardsInUse => loadingCharacterSlot.Count != Cards ? [] : HandOff.gameMode switch
    {
        Mode.MULTI_1ON1 => [1, 4],
        Mode.MULTI_2ON2 or Mode.MULTI_2ON2_AI2 => [0, 2, 3, 5],
        Mode.MULTI_3ON3_AI0 or Mode.MULTI_3ON3_AI4 or ZanraLobby2Game.TeamControl => [0, 1, 2, 3, 4, 5],
        _ => [],
    };

    public bool Initialize()
    {
        DisableAllCharacterSlots();
        DisableLoadingObjects();
        LoadPlayerData();
        UpdateUI();
        return true;
    }

    public void FeedLoadingStates(LoadingStates? cmd)
    {
        if (cmd is null)
        {
            return;
        }

        string away = string.Join(
            ", ",
            cmd.loadingState
                .Where(static state => state.isAway && !UILoadingCharacterSlot.IsComputer(state.type))
                .Select(static state => Markup.Plain(state.nickName ?? "")));
        headline.Text = string.Format(Localization.Localize(away == "" ? "INGAME_LOADING" : "INGAME_LOADING_WAITS"), away);
        int[] cards = CardsInUse;
        int fastest = cards.Length < Cards
            ? 100
            : cmd.loadingState.Where(state => !UILoadingCharacterSlot.IsComputer(state.type))
                .Select(state => (int)state.progress).DefaultIfEmpty().Max();
        foreach (int index in cards)
        {
            UILoadingCharacterSlot card = loadingCharacterSlot[index];
            card.UpdateProgress(cmd.loadingState.Find(state => state.nickName == card.userName), fastest);
        }
    }

    public void FeedLocalProgressBar(LoadingComplete loadingComplete)
    {
        if (singlePlayer is { ActiveInScene: true })
        {
            localLoadingSlider.UpdateProgressbar(loadingComplete);
        }
    }

    public Color GetPositionColor(string positionText)
        => positionColors[(int)positionText.Convert<Character.GamePosition>()];

    /// <summary>A routine for scripts, which marks the cards of the roster's computer players.</summary>
    public IEnumerator SetLoadingCharacterSlot(CharacterInfos characterInfos)
    {
        foreach ((UILoadingCharacterSlot card, CharacterInfo info) in loadingCharacterSlot.Zip(
            characterInfos.charInfos))
        {
            if (card.charID == info.charID && info.type is CharacterType.AI_ORIGINAL or CharacterType.AI_REMOTE)
            {
                card.SetAI(true);
            }
        }

        yield return null;
    }

    /// <summary>Does nothing: the screen has no line for news.</summary>
    public void UpdateInfo(string text)
    {
    }

    private static void FindObserver()
    {
        string userName = UsersDataManager.instance.playUserData.userName;
        GameManager match = GameManager.Current;
        match.m_bMyObserverMode |= HandOff.characters.Find(player => player.nickName == userName)?.connectlevel
            == (uint)CharacterConnectLevel.OBSERVER;
        if (match.m_bMyObserverMode
            && HandOff.characters.Find(player => player.uid == PublicMatchData.watch_uid) is { } watched)
        {
            CharacterManager.Instance?.m_StrMainObserverName = watched.nickName;
        }
    }

    private void DisableAllCharacterSlots() => loadingCharacterSlot.ForEach(card => card.Object.Active = false);

    private void DisableLoadingObjects()
    {
        singlePlayer?.Active = false;
        multiPlayer?.Active = false;
    }

    private void LoadPlayerData()
    {
        (GameModeHelper.singlePlay ? singlePlayer : multiPlayer)?.Active = true;

        // A card for which the record has no player stays hidden.
        foreach ((int index, ZanraLobby2Game.CharacterInfo player) in CardsInUse.Zip(
            HandOff.characters.OrderBy(player => player.team != HandOff.characters[0].team)))
        {
            loadingCharacterSlot[index].Object.Active = true;
            loadingCharacterSlot[index].SetData(player);
        }
    }

    private void UpdateUI()
    {
        if (GameModeHelper.singlePlay)
        {
            return;
        }

        multiPlayer?.Transform.LocalScale = new Vector3(
            Quorra.Util.CallMethod("ResolutionResizable", "GetLoadingScale") is [{ } scale, ..]
                ? Convert.ToSingle(scale, CultureInfo.InvariantCulture)
                : 1);
        FindObserver();
        LoadingTip.Show(loadingInfoLabel, tipDescIds, nameof(UILoading));
    }
}
