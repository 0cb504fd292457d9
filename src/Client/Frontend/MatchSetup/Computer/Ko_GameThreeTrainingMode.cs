using Sideline;
using static ZanraLobby2Game;

/// <summary>Lets the player fill his seats against the computer's team, and takes him into the match.</summary>
public sealed class Ko_GameThreeTrainingMode : TeamSetUp
{
    /// <summary>The team of the last match: who liked it plays on with one press.</summary>
    [OfAccount]
    private static List<int> s_lastTeam = [];

    /// <summary>Whom the account had then.</summary>
    [OfAccount]
    private static List<int> s_ownedThen = [];

    public Label RivalName = null!;
    public Label RivalWords = null!;

    private static int Size => ZanraLobby2Game.Instance.gameMode switch
    {
        GameMode.SINGLE_1ON1 => 1,
        GameMode.SINGLE_2ON2 => 2,
        _ => 3,
    };

    /// <summary>Those of the last team, but whoever has joined the account since then was not bought to look on.</summary>
    private static List<int> WantedMates => s_lastTeam.Count == 0
        ? []
        : [.. Owned.Except(s_ownedThen), .. s_lastTeam.Skip(1)];

    private static IEnumerable<int> Owned => UsersDataManager.instance.playerList.Select(each => each.characterID);

    private static int Difficulty => Math.Max(PublicDataManager.DifficultyLevel, 1);

    protected override LineUp LineUp => context is Ko_GameThreeTrainingModeContext kept
        ? kept.LineUp ??= LineUp.Draw(Size, Difficulty, WantedMates)
        : throw new InvalidOperationException("The set-up was opened with another screen's context.");

    /// <summary>Shows what one of the computer's players can do.</summary>
    public void LookAtRival(int seat) => Sheet.Show(
        LineUp.Rivals[seat],
        SinglePlay.LevelOfRival(LineUp.Rivals[seat], ZanraLobby2Game.Instance.gameMode, Difficulty));

    /// <summary>Goes to the match. Who quits it comes back here; its result leads to the screen before.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        List<SkinData> own = LineUp.Own.ConvertAll(LineUp.SkinOf);
        (s_lastTeam, s_ownedThen) = (LineUp.Own, [.. Owned]);
        UsersDataManager.instance.ShowLobbyCharacterID = own[0].id;
        (UsersDataManager.enemyId1, UsersDataManager.enemyId2, UsersDataManager.enemyId3)
            = (LineUp.Rivals[0], LineUp.Rivals.ElementAtOrDefault(1), LineUp.Rivals.ElementAtOrDefault(2));
        SinglePlay.Begin(own);
        SinglePlay.Meet(LineUp, Difficulty);
    }

    protected override void Seat(int characterID) => LineUp.Seat(Picked, characterID);

    protected override void ShowTeams()
    {
        base.ShowTeams();
        RivalName.Text = Size == 1
            ? CharacterDataManager.instance.GetLocalName(LineUp.Rivals[0])
            : Localization.Localize(LineUp.Team.title);
        RivalWords.Text = Localization.Localize(Size == 1 ? $"DIFFICULTY_{Difficulty}_WORDS" : LineUp.Team.desc);
    }
}
