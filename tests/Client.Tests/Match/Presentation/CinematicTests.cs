/*
 * Plays the opening and ending films of headless matches and looks at their actors through the
 * main camera. Films and Set reach the controller and its current scene through the running
 * GameManager, so they are of use only while a match exists. IsFilmed picks the actors in view,
 * and AssertDressedAndMoving then checks jersey, animation and ball. Other tests work on the scene
 * directly: its lists and table rows, jumping to a moment of a film, and exchanging an actor's
 * model.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Film = Zanra.CinematicScene.Type;
using Side = Zanra.CinematicCharacter.Team;

/// <summary>The films before and after a match.</summary>
public sealed class CinematicTests
{
    private static CinematicController Films => GameManager.Current.cinematic;

    private static CinematicScene Set => Films.current!;

    [Theory]
    [InlineData(QuickStart.GameMode._1v1, Film.Opening1On1, 2)]
    [InlineData(QuickStart.GameMode._2v2, Film.Opening3On3, 4)]
    [InlineData(QuickStart.GameMode._3v3, Film.Opening3On3, 6)]
    public void The_opening_shows_every_player_by_name_and_then_gives_the_match_back(
        QuickStart.GameMode mode, Film film, int players)
    {
        using HeadlessMatch match = new(mode: mode);
        Assert.Equal(film, Films.currentType);
        HashSet<string> seen = [];
        // Looks every 0.2 s and stops short of the end. For a film of 10 s, left runs from 9.7 to
        // 0.1, which makes 49 steps or 9.8 s. The last 0.2 s fall to the PlayUntil below, which
        // allows 0.6 s.
        for (float left = Films.openingDuration - 0.3f; left > 0; left -= 0.2f)
        {
            match.Play(0.2);
            Assert.False(match.User.Object.ActiveInScene || match.Ball.Object.ActiveInScene);
            foreach (CinematicCharacter actor in Set.cCharacters)
            {
                // A name tag must run exactly as long as its actor is created; a missing tag
                // counts as not running.
                Assert.Equal(actor.isCreated, actor.nameTag?.IsRunning == true);
                if (actor.isCreated && IsFilmed(actor))
                {
                    // The team number is part of the entry, so equal names on both sides stay
                    // apart, while an actor seen in several samples counts once. The text has the
                    // same form as the one built from the lobby below.
                    seen.Add($"{(int)actor.team} {actor.nameTag!.characterName.Text}");
                    AssertDressedAndMoving(actor);
                }
            }
        }

        Assert.Equal(players, seen.Count);
        Assert.Equivalent(ZanraLobby2Game.Instance.characters.Select(it => $"{it.team} {it.nickName}"), seen);

        match.PlayUntil(GameBehaviour.ID.Jumpball, 0.6);
        match.Play(0.1);
        Assert.Same(CameraManager.Current.defaultCamera, Camera.Main);
        Assert.True(match.User.Object.ActiveInScene && !Set.Object.Active);
        Assert.Equal(0, Films.Play());
    }

    /// <summary>
    /// The lobby callback combines each player's team with the parameter by exclusive or: 0 changes
    /// nothing, 1 swaps both teams and so puts the user on the other side.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(1, false)]
    public void The_ending_has_the_users_team_in_front_in_the_models_of_the_opening(int team, bool wins)
    {
        using HeadlessMatch match = new(
            mode: QuickStart.GameMode._3v3,
            players: [21, 21, 2, 21, 30, 35],
            lobby: record => record.characters.ForEach(player => player.team ^= (uint)team));
        match.SkipOpening();
        // Scores are indexed by team. For team 1 and a defeat, index 1 - 1 = 0 gets the 9 points,
        // so the user's opponents lead when the clock runs out.
        match.Host.state.scores[wins ? team : 1 - team] = 9;
        match.Host.state.matchRemainTime = 0.1f;
        match.PlayUntil(() => Set.Object.Active, 6);
        match.Play(0.5);

        Film film = wins ? Film.GameEndWin : Film.GameEndLose;
        List<CinematicCharacter> cast = Set.cCharacters.FindAll(actor => actor.cinematicType == film);
        Assert.Equal((film, (Side)team), (Films.currentType, cast[0].team));
        Assert.True(IsFilmed(cast[0]));
        // The count covers the models of the whole controller, cheerleaders aside. Six after the
        // ending has begun means that no second set was made for it.
        Assert.Equal(6, Films.models.Count(model => model.cinematicCharacter is not CinematicCheerLeader));
        // Three of the players share the number 21, yet each actor must have a model instance of
        // his own.
        Assert.Equal(6, cast.Select(actor => actor.currentModel).Distinct().Count());
        cast.ForEach(AssertDressedAndMoving);
        // Only the ending's cast puts the user's team in front; the first actor of the whole list
        // stays Home even when the user plays for team 1.
        Assert.Equal(Side.Home, Set.cCharacters[0].team);
    }

    [Fact]
    public void The_scene_lists_all_that_it_holds_and_every_cue_can_be_played()
    {
        using HeadlessMatch match = new();
        object[] listed = [.. Set.cutscenes, .. Set.cCharacters, .. Set.ccheerCharacters];
        // Packing twice must leave the lists as they were, in content and order, without doubling
        // an entry.
        Set.PackCinematics("Stage003");
        Set.PackCinematics("Stage003");
        Assert.Equal(listed, [.. Set.cutscenes, .. Set.cCharacters, .. Set.ccheerCharacters]);

        AnimatorController moves = CinematicCharacter.LoadCinematicController("GD")!;
        foreach (Cue cue in Set.cutscenes.SelectMany(film => film.Cues))
        {
            if (cue.Actor.Get<CinematicCheerLeader>() is null)
            {
                // Two nulls would count as the same and fail, so a cue must be found under at
                // least one of the two names, and they may not share a clip.
                Assert.NotSame(CinematicCharacter.GetClip("MD", cue.Play), moves.FindClip(cue.Play));
            }
        }

        // The replaced line ending puts all rows into one string. The first argument numbers the
        // first row, and the following ones count on from it, here 5 to 8.
        StringWriter rows = new() { NewLine = "|" };
        Set.WriteSceneInformation(5, [], new Tables.CsvWriter(rows));
        Assert.Equal(
            "5,003,Opening1On1,3|6,003,Opening3On3,4|7,003,GameEndWin,4|8,003,GameEndLose,4|", rows.ToString());
        Assert.Equal((0, 0), (Set.GetDuration(Film.Ceremony), Set.PlayCinematicScene("Ceremony")));
    }

    [Fact]
    public void A_moment_of_a_film_looks_the_same_however_it_is_reached()
    {
        using HeadlessMatch match = new();
        Cutscene film = Set.cutscenes[0];
        match.Play(1.5);
        (float time, Vector3 eye) = (film.RunningTime, film.Camera.Transform.Position);

        // A time just before zero switches the actor off, so the jump back to the noted time has
        // to rebuild the moment instead of finding it still in place.
        film.RunningTime = -0.001f;
        Assert.False(Set.cCharacters[0].Object.Active);
        film.RunningTime = time;
        Assert.Equal(eye, film.Camera.Transform.Position);
        Assert.Equal(time, Set.cCharacters[0].Object.GetInChildren<Animator>()!.CurrentState().Time, 1e-4f);
    }

    [Fact]
    public void An_actor_changes_to_another_template_only_and_keeps_his_ball()
    {
        using HeadlessMatch match = new();
        CinematicCharacter actor = Set.cCharacters[0];
        Template other = Character.LoadModel(match.User, 30, 0)!;
        SceneObject ball = actor.ball!;

        Assert.True(actor.ReplaceModel(other));
        Assert.False(actor.ReplaceModel(other));
        // The ball must hang on the new model's Ball_Point, or it would have stayed behind with
        // the model that was replaced.
        Assert.Same(actor.currentModel!.FindBelow("Ball_Point"), ball.Parent);
        Assert.Equal("CT_controller_cinematic", actor.currentModel.Get<Animator>()!.Controller!.Name);
    }

    /// <summary>
    /// Tests a point 1 m above the actor's origin and leaves a margin of a tenth at each edge, so
    /// someone barely in view doesn't count.
    /// </summary>
    private static bool IsFilmed(CinematicCharacter actor)
        => Camera.Main!.ToViewport(actor.Transform.Position + Vector3.UnitY) is
        { Z: > 0, X: > 0.1f and < 0.9f, Y: > 0.1f and < 0.9f };

    private static void AssertDressedAndMoving(CinematicCharacter actor)
    {
        TeamJersey jersey = actor.Object.GetInChildren<TeamJersey>()!;
        Assert.Same(actor.team == Side.Home ? jersey.Home : jersey.Away, jersey.Get<Figure>()!.Look);
        Assert.True(actor.Object.GetInChildren<Animator>()!.CurrentState().Time > 0);
        // An actor without a ball object passes as long as his animation needs none.
        Assert.Equal(actor.isBallAnimation, actor.Object.FindBelow("Ball")?.ActiveInScene == true);
    }
}
