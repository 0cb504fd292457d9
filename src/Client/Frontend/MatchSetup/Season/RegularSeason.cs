/*
 * Lets the user look through rivals, arrange his three and start a season match. Refresh loads the
 * levels, the rivals and his saved three, then meets one rival; MeetOther goes on to the next.
 * Meeting asks for the rival's team and, unless it is the computer's, for its skills, and only
 * then stores rival, skills and line-up together. LineUp throws before that, so seats, looks and
 * the start of a match depend on a finished meeting.
 */
using Newtonsoft.Json.Linq;
using Sideline;
using static ZanraLobby2Game;

/// <summary>Shows the user's three and those of somebody near his level in the season, and takes him into the match.</summary>
public sealed class RegularSeason : TeamSetUp
{
    public Label RivalName = null!;
    public Label RivalWords = null!;

    /// <summary>Brings the next rival.</summary>
    public Touchable Other = null!;

    /// <summary>All that is shown once the back end has named a rival.</summary>
    public SceneObject Body = null!;

    private List<JToken> _rivals = [];
    private JToken? _rival;

    /// <summary>What the rival's three can do; nothing of a team of the computer's own.</summary>
    private List<PlayerEquipSkill> _skills = [];
    private LineUp? _lineUp;
    private int _bestLevel;
    private int _difficulty;

    protected override LineUp LineUp
        => _lineUp ?? throw new InvalidOperationException("Nobody has been met yet.");

    /// <summary>
    /// Below 0 for a team of the computer's own, which decides where names and levels come from; 0
    /// until somebody has been met.
    /// </summary>
    private int RivalId => _rival?.Int("uid") ?? 0;

    public override void Refresh() => Ask(Http.GetRegularInfo(Sid), detail =>
    {
        (UsersDataManager.regularLevel, _bestLevel) = (detail.Int("regular_level"), detail.Int("max_regular"));
        _difficulty = detail.Int("difficulty");
        _rivals = [.. detail.Items("enemy_list")];
        // Stays with the rival already shown if the new list still has his uid, and otherwise
        // takes the first.
        Meet(
            _rivals.Find(each => each.Int("uid") == RivalId) ?? _rivals[0],
            [.. detail.Items("player_list").Select(player => (int)player)]);
    });

    /// <summary>
    /// Wraps round: after the last of three, (2 + 1) % 3 is 0. A rival who isn't in the list has
    /// index -1 and so leads to the first.
    /// </summary>
    public void MeetOther() => Meet(_rivals[(_rivals.IndexOf(_rival!) + 1) % _rivals.Count], LineUp.Own);

    /// <summary>Shows what one of the rival's players can do.</summary>
    public void LookAtRival(int seat)
    {
        int rival = LineUp.Rivals[seat];
        Sheet.Show(
            rival,
            RivalId < 0
                ? SinglePlay.LevelOfRival(rival, GameMode.SINGLE_3ON3, _difficulty)
                : Utile.GetOpponentLevel(_skills, rival));
    }

    /// <summary>Goes to the match. Its result leads back here.</summary>
    public void StartGame()
    {
        if (!LobbyGuard.IsIdle() || context?.OnPeek != true)
        {
            return;
        }

        SinglePlay.Choose(GameMode.SINGLE_3ON3);
        Http.JoinRegularGame(Sid);
        SinglePlay.Begin(LineUp.Own.ConvertAll(LineUp.SkinOf));
        PublicGameData.RegularEnemyId = RivalId;
        SinglePlay.Meet(LineUp, _difficulty, _skills);
    }

    protected override void Seat(int characterID)
    {
        LineUp.Seat(Picked, characterID);
        // Saved at every change, so no separate step is needed before leaving the screen.
        Keep();
    }

    protected override void ShowTeams()
    {
        base.ShowTeams();
        string own = string.Format(Localization.Localize("SEASON_OWN"), UsersDataManager.regularLevel, _bestLevel);
        if (RivalId < 0)
        {
            // A uid of -2 reads the text TrainingTeam_2.
            RivalName.Text = Localization.Localize($"TrainingTeam_{-RivalId}");
            RivalWords.Text = $"{Localization.Localize("SEASON_COMPUTER")}\n{own}";
        }
        else
        {
            RivalName.Text = Markup.Plain(_rival!.Text("name"));
            RivalWords.Text = $"{string.Format(Localization.Localize("SEASON_RIVAL"), _rival!.Int("regular_level"))}\n{own}";
        }
    }

    private void Meet(JToken rival, List<int> own) => Ask(
        Http.RegularEnemyPlayerInfo($"{rival.Int("uid")}"),
        detail =>
        {
            int[] team = [.. detail.Items("player_list").Select(player => (int)player)];
            if (rival.Int("uid") < 0)
            {
                // The computer's team has no skills to ask for; its levels come from the
                // difficulty instead.
                Meet(rival, own, team, []);
                return;
            }

            Ask(
                Http.GetOpponentSkill(rival.Int("uid"), team[0], team[1], team[2]),
                known => Meet(
                    rival, own, team,
                    [.. known.Items("skill_list").Select(row => row.ToObject<PlayerEquipSkill>()).OfType<PlayerEquipSkill>()]),
                Other);
        },
        Other);

    private void Meet(JToken rival, List<int> own, int[] team, List<PlayerEquipSkill> skills)
    {
        (_rival, _skills, _lineUp) = (rival, skills, new(team, own.Skip(1), own.FirstOrDefault()));
        Body.Active = true;
        // The line-up may hold another three than it was given, for instance when none were saved;
        // then the back end is told. The fields must be set before this, because Keep reads
        // LineUp.
        if (!own.SequenceEqual(_lineUp.Own))
        {
            Keep();
        }

        ChooseSeat(Picked);
    }

    /// <summary>The same three play for the user when others meet him.</summary>
    private void Keep() => Http.SetRegularPlayers(Sid, LineUp.Own[0], LineUp.Own[1], LineUp.Own[2]);
}
