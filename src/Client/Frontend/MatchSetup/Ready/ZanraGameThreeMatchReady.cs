using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;
using static HqFuncSocket;
using static ZanraLobby2Game;

/// <summary>
/// The room in which the players of a confirmed match choose their characters against a clock. The back end keeps the
/// choices, and every push of it tells them all.
/// </summary>
public sealed partial class ZanraGameThreeMatchReady : KoUIBehaviour, IPlayerPicker
{
    private const int HurrySeconds = 5;

    /// <summary>A room that ended while the connection was down is only found out by asking.</summary>
    private static readonly Wait s_untilAskedAgain = Wait.RealSeconds(5);

    private static readonly MatchStatusKey[] s_newsOfPicks =
    [
        MatchStatusKey.SelectPlayer1v1, MatchStatusKey.SelectPlayer3v3, MatchStatusKey.SelectPlayerRank,
        MatchStatusKey.SelectPlayer3v3ai, MatchStatusKey.GameReady1v1, MatchStatusKey.GameReady3v3,
        MatchStatusKey.GameReadyRank, MatchStatusKey.GameReady3v3ai, MatchStatusKey.SelectPlayerTimeOut,
        MatchStatusKey.GetPlayerSkills,
    ];

    public List<EntrantCard> OwnSeats = [];
    public List<EntrantCard> RivalSeats = [];
    public Label Clock = null!;

    /// <summary>The signs of the last seconds: the "go", then the numerals from one on.</summary>
    public List<GameReadyGo> CountDown = [];

    /// <summary>Says what the player is to do, or for what he waits.</summary>
    public Label Hint = null!;
    public ScrollableAreaController Choices = null!;
    public RatingSheet Sheet = null!;
    public SceneObject ReadyButton = null!;

    private List<Entrant> _entrants = [];

    /// <summary>For which of the user's characters the list offers others; 0 is the one that he plays.</summary>
    private int _place;

    /// <summary>The position that everybody must play; none if that is anybody's choice.</summary>
    private SelectPro? _position;

    /// <summary>
    /// Whoever stands in the lobby is being picked. The list has opened at somebody else, and then opens anew at him.
    /// </summary>
    private bool _opensAnew;
    private double _endsAt;
    private int _secondsShown;

    /// <summary>The way into the match has begun.</summary>
    private bool _isLeaving;

    /// <summary>The box that asks whether he wants to leave, until he has answered.</summary>
    private KoPOPWindowUI? _question;

    /// <summary>What it would mean for him and the others if he left, as the back end has last said.</summary>
    private JToken? _leaving;

    private static UserData User => UsersDataManager.instance.playUserData;

    private string LeavingQuestion
    {
        get
        {
            (bool hasMates, bool hasOthers) = (_leaving.Int("mates") > 0, _leaving.Int("others") > 0);
            string question = Localization.Localize(
                _leaving.Int("goes_on") == 1 ? hasMates ? "READY_LEAVE_PARTY" : "READY_LEAVE_COMPUTER"
                : _leaving is null || hasMates || hasOthers ? "READY_LEAVE"
                : "READY_LEAVE_ALONE");
            return _leaving.Int("seconds") is > 0 and int seconds
                ? string.Format(Localization.Localize("READY_LEAVE_WAIT"), question, seconds)
                : question;
        }
    }

    private List<Entrant> Own => _entrants.FindAll(entrant => entrant.IsOwn);

    private bool MayPick => Own is [{ IsReady: false } own, ..] && own.Picker == own.Uid;

    /// <summary>Whoever he picks is played by his whole side, people and computer.</summary>
    private bool PicksClones => Own is [{ } own, ..] && OwnSide.Exists(
        mate => mate != own && mate.Picker == own.Uid && mate.Skin.playerID == own.Skin.playerID);

    private List<Entrant> OwnSide => _entrants.FindAll(entrant => entrant.Team == Own.FirstOrDefault()?.Team);

    private List<Entrant> OtherSide => _entrants.FindAll(entrant => entrant.Team != Own.FirstOrDefault()?.Team);

    public override void Open()
    {
        base.Open();
        Array.ForEach(s_newsOfPicks, key => instance.AddMatchSocketMsg(key, null, OnPicks));
        instance.AddMatchSocketMsg(MatchStatusKey.CreateGameRoomSuccess, null, CreateGameRoomSuccess);
        HqChatSocket.instance.SetMatchChannel();
        PublicGameData.is3v3RankMode = PublicMatchData.Match_Index_Rank != 0;
        (_entrants, _leaving, _place, _secondsShown, _endsAt, _isLeaving, _opensAnew)
            = ([], null, 0, -1, 0, false, false);
        OfferChoices();
        Run(KeepAsking());
    }

    public override void UIUpdate()
    {
        int seconds = (int)Math.Ceiling(Math.Max(_endsAt - Time.Lived, 0));
        if (seconds != _secondsShown)
        {
            if (seconds < _secondsShown && CountDown.ElementAtOrDefault(seconds) is { } sign)
            {
                ShowSign(sign, seconds);
            }

            _secondsShown = seconds;
            Clock.Text = seconds == 0 ? "" : $"{seconds}";
            Clock.Fill = seconds <= HurrySeconds ? "rose" : "cream";
        }
    }

    /// <summary>Offers the players for a seat of the user's side, or shows who sits there if it isn't his.</summary>
    public void ChooseSeat(int seat)
    {
        if (OwnSide.ElementAtOrDefault(seat) is { IsOwn: true } entrant && MayPick)
        {
            _place = PicksClones ? 0 : Own.IndexOf(entrant);
            OfferChoices();
        }

        LookAt(OwnSide.ElementAtOrDefault(seat));
    }

    public void LookAtRival(int seat) => LookAt(OtherSide.ElementAtOrDefault(seat));

    public bool CanPick(int characterID) => _place == 0
        ? UsersDataManager.instance.IfHasThisHero(characterID)
            && (_position is null
                || CharacterDataManager.instance.GetCharacterPositionByID(characterID) == $"{_position}")
        : Own[0].Skin.playerID != characterID;

    public bool IsPicked(int characterID) => Own.ElementAtOrDefault(_place)?.Skin.playerID == characterID;

    public void Pick(int characterID)
    {
        Sheet.ShowOwn(characterID, _place);
        if (MayPick && CanPick(characterID))
        {
            SendPick(characterID);
        }
        else if (MayPick && _place == 0)
        {
            KoGameMainUIStart.Toast("READY_NOT_OWNED", CharacterDataManager.instance.GetLocalName(characterID));
        }
    }

    /// <summary>The user stays with what he has picked.</summary>
    public void OnClickReady()
    {
        if (MayPick)
        {
            SendReady(Own[0].Skin.id);
        }
    }

    /// <summary>Leaving ends the match for others, or leaves them to the computer, so he is asked first.</summary>
    public void OnClickLeave()
    {
        _question = KoPOPWindowUI.instance;
        _question.ShowOkCancel(LeavingQuestion, null, "", "", Leave, () => _question = null);
    }

    /// <summary>The box outlives scenes: unanswered, it would stand over the match.</summary>
    protected override void OnDisabled()
    {
        _question.OrNull()?.Hide();
        _question = null;
    }

    /// <summary>Only the last numeral stays until the "go" takes its place.</summary>
    private static void ShowSign(GameReadyGo sign, int seconds)
    {
        sign.Reset();
        if (seconds == 0)
        {
            sign.SetTweenScaleStart(true, true);
        }
        else
        {
            sign.SetTweenStart(true, seconds > 1);
        }
    }

    private static IEnumerator KeepAsking()
    {
        while (true)
        {
            HttpModule.instance.GetPlayerSkills();
            yield return s_untilAskedAgain;
        }
    }

    private void Leave()
    {
        _question = null;
        if (!_isLeaving)
        {
            HttpModule.instance.CancelMatching(PublicGameData.teamId);
            Back();
        }
    }

    private bool IsAboutThisRoom(JToken detail)
        => this != null && context?.OnPeek == true && detail.Text("guid") == PublicMatchData.Match_Room_Guid;

    private void OnPicks(string push)
    {
        JToken detail = Reply.Detail(push);
        if (!IsAboutThisRoom(detail))
        {
            return;
        }

        bool isFirst = _entrants is [];
        SkinData? before = Own.FirstOrDefault()?.Skin;
        (List<Entrant> earlier, _entrants) = (_entrants, Entrant.ReadAll(detail));
        TellWhoHasLeft(earlier);
        _leaving = detail.Field("leaving");
        AskAnew();
        _position = detail.Int("pos", 0) is > 0 and int number ? (SelectPro)(number - 1) : null;

        // The back end counts in whole seconds: taking over each of its figures would make the clock stutter.
        double endsAt = Time.Lived + detail.Int("seconds");
        _endsAt = isFirst || Math.Abs(endsAt - _endsAt) > 1 ? endsAt : _endsAt;
        if (isFirst)
        {
            OfferChoices();
            LookAt(Own.FirstOrDefault());
            PickWhoStandsInTheLobby();
        }
        else
        {
            ShowSeats();
            if (Own.FirstOrDefault() is { } own && own.Skin != before)
            {
                LookAt(own);
                if (_opensAnew)
                {
                    _opensAnew = false;
                    OfferChoices();
                }
            }

            Choices.Object.GetAllInChildren<PlayerChoice>().ForEach(choice => choice.NotifyAction());
        }
    }

    /// <summary>The match goes on without some who were here, and the computer plays for them.</summary>
    private void TellWhoHasLeft(List<Entrant> earlier)
    {
        string[] gone = [.. earlier.FindAll(each => !each.IsComputer).ExceptBy(
            _entrants.FindAll(each => !each.IsComputer).Select(each => each.Uid), each => each.Uid)
            .Select(each => Markup.Plain(each.UserName))];
        if (gone.Length > 0)
        {
            KoGameMainUIStart.Toast("READY_LEFT", Utile.Listed(gone));
        }
    }

    /// <summary>What he is being asked about leaving may be true no longer.</summary>
    private void AskAnew()
    {
        if (_question.OrNull() is { IsShown: true } question && question.msgLabel.Text != LeavingQuestion)
        {
            question.Hide();
            OnClickLeave();
        }
    }

    /// <summary>The back end, which begins with the newest, does not know with whom the user likes to play.</summary>
    private void PickWhoStandsInTheLobby()
    {
        int shown = CharacterDataManager.instance.GetCharacterIDBySkinID(
            UsersDataManager.instance.ShowLobbyCharacterID);
        if (MayPick && !IsPicked(shown) && CanPick(shown))
        {
            _opensAnew = true;
            Pick(shown);
        }
    }

    private void LookAt(Entrant? entrant)
    {
        if (entrant is not null)
        {
            Sheet.Show(entrant.Skin.playerID, entrant.Level, bonus: entrant.Bonus, isOwn: entrant.IsOwn);
        }
    }

    private void OfferChoices()
    {
        List<CharacterData> all = [.. UsersDataManager.instance.InOrder(CharacterDataManager.characterList
            .FindAll(each => _position is null || each.position == $"{_position}"))];
        Choices.InitializeWithData(all, objects: [this]);
        ShowSeats();
    }

    private void ShowSeats()
    {
        Entrant? chosen = MayPick ? Own[_place] : null;
        foreach ((List<EntrantCard> cards, List<Entrant> side) in new[] { (OwnSeats, OwnSide),
            (RivalSeats, OtherSide) })
        {
            foreach ((int seat, EntrantCard card) in cards.Index())
            {
                card.Show(side.ElementAtOrDefault(seat), chosen);
            }
        }

        ReadyButton.Active = MayPick;
        Hint.Text = Own is [{ IsReady: false } own, ..]
            && _entrants.Find(each => each.Uid == own.Picker) is { IsOwn: false } leader
            ? string.Format(Localization.Localize("READY_LEADER"), Markup.Plain(leader.UserName))
            : Localization.Localize(
                _entrants is [_, ..] && _entrants.TrueForAll(entrant => entrant.IsReady) ? "READY_COURT"
                : !MayPick ? "MATCH_OTHERS"
                : PicksClones ? "READY_CLONES"
                : _place > 0 ? "SETUP_PICK_MATE"
                : Own.Count > 1 ? "SETUP_PICK_OWN"
                : "READY_PICK");
    }
}
