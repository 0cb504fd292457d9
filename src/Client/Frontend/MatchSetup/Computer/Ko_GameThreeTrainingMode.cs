using Sideline;
using static ZanraLobby2Game;

/// <summary>Lets the player fill his seats against the computer's team, and takes him into the match.</summary>
public sealed class Ko_GameThreeTrainingMode : KoUIBehaviour, IPlayerPicker
{
    private const uint AnyCourt = 0;

    /// <summary>The scenes of the computer's table in which it plays its easy, its normal and its hard game.</summary>
    private static readonly int[] s_rowOfDifficulty = [1, 0, 11];

    /// <summary>The team of the last match: who liked it plays on with one press.</summary>
    private static List<int> s_lastTeam = [];

    public List<PlayerCard> OwnSeats = [];
    public List<PlayerCard> RivalSeats = [];
    public Label RivalName = null!;
    public Label RivalWords = null!;

    /// <summary>Says for which seat the list offers players.</summary>
    public Label Hint = null!;
    public ScrollableAreaController Choices = null!;
    public RatingSheet Sheet = null!;

    private static int Size => ZanraLobby2Game.Instance.gameMode switch
    {
        GameMode.SINGLE_1ON1 => 1,
        GameMode.SINGLE_2ON2 => 2,
        _ => 3,
    };

    private static int Difficulty => Math.Max(PublicDataManager.DifficultyLevel, 1);

    private LineUp LineUp => context is Ko_GameThreeTrainingModeContext kept
        ? kept.LineUp ??= new(Size, Difficulty, s_lastTeam)
        : throw new InvalidOperationException("The set-up was opened with another screen's context.");

    public override void Refresh() => ChooseSeat(Picked);

    /// <summary>Offers the players who can take one of the user's seats.</summary>
    public void ChooseSeat(int seat)
    {
        Picked = seat;
        Hint.Text = Localization.Localize(
            seat > 0 ? "SETUP_PICK_MATE" : Size > 1 ? "SETUP_PICK_OWN" : "READY_PICK");
        List<CharacterData> free = LineUp.ChoicesFor(seat);
        List<CharacterData> shown = seat == 0 ? [.. free.Union(CharacterDataManager.characterList)] : free;
        Choices.InitializeWithData(shown, objects: [this]);
        ShowTeams();
    }

    /// <summary>Shows what one of the computer's players can do.</summary>
    public void LookAtRival(int seat) => Sheet.Show(LineUp.Rivals[seat], 1);

    public void Pick(int characterID)
    {
        if (!CanPick(characterID))
        {
            Sheet.Show(characterID, LevelOf(characterID));
            KoGameMainUIStart.Toast(
                Size > 1 ? "SETUP_NOT_OWNED" : "READY_NOT_OWNED",
                CharacterDataManager.instance.GetLocalName(characterID));
            return;
        }

        LineUp.Seat(Picked, characterID);
        ShowTeams();
        Choices.Object.GetAllInChildren<PlayerChoice>().ForEach(choice => choice.NotifyAction());
    }

    public bool CanPick(int characterID) => LineUp.ChoicesFor(Picked).Exists(each => each.characterID == characterID);

    public bool IsPicked(int characterID) => LineUp.Own[Picked] == characterID;

    /// <summary>Goes to the match. Who quits it comes back here; its result leads to the screen before.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        List<SkinData> own = LineUp.Own.ConvertAll(LineUp.SkinOf);
        s_lastTeam = LineUp.Own;
        UsersDataManager.instance.ShowLobbyCharacterID = own[0].id;
        (UsersDataManager.enemyId1, UsersDataManager.enemyId2, UsersDataManager.enemyId3)
            = (LineUp.Rivals[0], LineUp.Rivals.ElementAtOrDefault(1), LineUp.Rivals.ElementAtOrDefault(2));
        SinglePlay.Begin(own);

        // Adding the rivals reads the row for their level, and then forgets it; the match needs it for their habits.
        CommonData.scenceID = s_rowOfDifficulty[Difficulty - 1];
        Utile.LobbyGameDataAddComputerAISelf([.. LineUp.Rivals.Select(LineUp.FirstSkinOf)]);
        CommonData.scenceID = s_rowOfDifficulty[Difficulty - 1];
        Utile.LobbyGameDataSave(AnyCourt);
    }

    /// <summary>The level at which a character plays for the user: his own, or that of the account.</summary>
    internal static int LevelOf(int characterID)
        => UsersDataManager.instance.GetPlayerById(characterID)?.level
            ?? Math.Max(UsersDataManager.instance.playUserData.level, 1);

    private void ShowTeams()
    {
        for (int i = 0; i < OwnSeats.Count; i++)
        {
            OwnSeats[i].Object.Active = RivalSeats[i].Object.Active = i < Size;
            if (i < Size)
            {
                OwnSeats[i].Show(
                    LineUp.SkinOf(LineUp.Own[i]), Localization.Localize(i == 0 ? "SETUP_YOU" : "SETUP_MATE"));
                OwnSeats[i].Picked.Active = i == Picked;
                RivalSeats[i].Show(LineUp.FirstSkinOf(LineUp.Rivals[i]), Localization.Localize("SETUP_RIVAL"));
            }
        }

        RivalName.Text = Size == 1
            ? CharacterDataManager.instance.GetLocalName(LineUp.Rivals[0])
            : Localization.Localize(LineUp.Team.title);
        RivalWords.Text = Localization.Localize(Size == 1 ? $"DIFFICULTY_{Difficulty}_WORDS" : LineUp.Team.desc);
        Sheet.Show(LineUp.Own[Picked], LevelOf(LineUp.Own[Picked]));
    }
}
