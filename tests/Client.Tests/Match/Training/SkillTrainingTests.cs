using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class SkillTrainingTests : IDisposable
{
    private readonly HeadlessMatch _match = HeadlessMatch.Alone(ZanraLobby2Game.GameMode.TRAINING);

    private static TrainingManager Training => GameManager.Current.trainingManager!;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_special_move_is_picked_from_the_list_read_about_and_tried()
    {
        UITrainingMenu menu = Training.ui!;
        Click(menu.skillInfo);
        Assert.False(UIJoystick.Instance!.Object.ActiveInScene && menu.resetTraining.Object.Active);
        UITrainingSkillItem move = menu.skillView.GetItem((int)ID.VimorSpinMove)!;

        Click(move.Object);

        Assert.Equal(TrainingManager.State.Description, Training.trainingState);
        Assert.Equal(ID.VimorSpinMove, Character.user!.skill.vimor!.current.charBehavID);
        Assert.False(Character.user.input.moveEnable);
        Assert.False(menu.skillView.Object.Active);
        Assert.DoesNotContain('*', menu.description.uiDescription.Text);
        for (int page = 0; Training.trainingState == TrainingManager.State.Description && page < 5; page++)
        {
            Click(menu.description.next.Object);
        }

        Assert.Equal(TrainingManager.State.SkillPlay, Training.trainingState);
        Assert.True(Character.user.input.moveEnable);
        Assert.False(menu.autoPlay.IsOn);

        Click(menu.autoPlay.Object);
        Assert.Equal(TrainingManager.State.AutoUse, Training.trainingState);
    }

    [Theory]
    [InlineData(2, "Whirl|Rookie Jumper|Rookie Drive", "Drive Fake Jumper")]
    [InlineData(54, "", "")]
    public void A_special_move_that_no_match_has_says_so_and_names_the_one_that_matches_have(
        int character, string onlyTrained, string own)
    {
        Training.UpdateCharacterData(new CharacterData { characterID = character });
        _match.Play(0.1);
        UITrainingMenu menu = Training.ui!;
        List<UITrainingSkillItem> noted = menu.skillView.Object.GetAllInChildren<UITrainingSkillItem>(inactiveToo: true)
            .FindAll(item => item != menu.skillView.skillViewItem && item.note.Active);

        Assert.Equal(onlyTrained, string.Join('|', noted.Select(item => item.title.Text)));
        foreach (ID move in Character.user!.skill.vimor!.member)
        {
            Training.UpdateTrainingState(TrainingManager.State.Description, (int)move);
            string said = "";
            for (int page = 0; page < 5 && Training.trainingState == TrainingManager.State.Description; page++)
            {
                said += menu.description.uiDescription.Text;
                menu.description.OnNextClicked();
            }

            Assert.Equal(
                noted.Exists(item => item.id == (int)move), said.Contains($"In a match your special move is {own}."));
        }
    }

    [Fact]
    public void The_floor_shows_where_a_skill_can_start_that_can_only_start_there()
    {
        GameManager.Current.isVimorZoneEnabled = false;
        HashSet<SceneObject> seen = [];
        foreach (SkillTrainingTable.Row drill in SkillTrainingTable.GetRowList())
        {
            Training.UpdateTrainingState(TrainingManager.State.Description, drill.charBehavID);
            _match.Play(0.05);
            ID skill = (ID)drill.charBehavID;
            SceneObject[] shown = Array.FindAll(Stage.Current.zone_obj, zone => zone.Active);
            if (Character.user!.GetZanraBehaviour(skill)?.areaPresetStruct.isInitialized == true)
            {
                Assert.Equal($"{skill}", Assert.Single(shown).Name);
                Assert.NotEmpty(shown[0].Get<FloorPatch>()!.Corners);
                Assert.True(seen.Add(shown[0]));
            }
            else
            {
                Assert.Empty(shown);
            }
        }

        Assert.NotEmpty(seen);
    }

    [Fact]
    public void A_key_ends_the_demonstration_and_shows_it_again_and_none_takes_its_ball_away()
    {
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.Fadeaway);
        _match.Play(0.1);
        _match.Hold(Key.H, 0.1);
        Assert.Equal(TrainingManager.State.SkillPlay, Training.trainingState);

        _match.Hold(Key.H, 0.1);
        Assert.Equal(TrainingManager.State.AutoUse, Training.trainingState);
        _match.PlayUntil(() => Ball.Current.owner == Character.user, 3);
        _match.Hold(Key.Escape, 0.1);
        Assert.Equal(Character.user, Ball.Current.owner);
    }

    [Fact]
    public void Another_character_brings_his_own_special_moves()
    {
        UITrainingMenu menu = Training.ui!;
        Assert.NotNull(menu.skillView.GetItem((int)ID.VimorSpinMove));
        Click(menu.characterSelecter.Object);
        Assert.True(menu.characterSelecter.characterView.Active);

        Training.UpdateCharacterData(UsersDataManager.instance.GetPlayerById(14)!);
        _match.Play(0.1);

        Assert.False(menu.characterSelecter.characterView.Active);
        Assert.Null(menu.skillView.GetItem((int)ID.VimorSpinMove));
        Assert.NotNull(menu.skillView.GetItem((int)ID.PowerRebound));
        Assert.Equal(14, Character.user!.characterid);
    }

    [Fact]
    public void Everybody_wears_the_colours_of_his_side_in_each_drill()
    {
        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.Fadeaway);
        _match.Play(0.2);
        Assert.Equal(1, ColoursOf(Training.aiController.helper[0]));

        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.BaseballPass);
        Training.UpdateCharacterData(UsersDataManager.instance.GetPlayerById(14)!);
        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.BaseballPass);
        _match.Play(0.2);

        Assert.Equal(0, ColoursOf(Training.aiController.helper[0]));
        Assert.Equal(0, ColoursOf(Character.user!));

        static int? ColoursOf(Character player) => player.model!.GetInChildren<TeamJersey>(inactiveToo: true)!.Team;
    }

    [Fact]
    public void A_helper_moves_like_the_one_whose_looks_he_borrows()
    {
        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.VimorCoupleLiftDunk);
        _match.Play(0.2);

        Character lifter = Training.aiController.helper[0];
        Assert.True(lifter.GetZanraBehaviour(ID.CoupleLiftStand)!.animationInventory.Contains(CoupleLiftStand.LIFT));
        Assert.True(lifter.GetZanraBehaviour(ID.Rebound)!.animationInventory.Contains("normal"));
    }

    [Fact]
    public void A_raised_skill_is_trained_as_it_is_played_with_what_it_brings_along()
    {
        UsersDataManager.instance.LearnedSkillDic[14] = new()
        {
            playerID = 14,
            skillLearnedList = [(int)ID.HookShot, new SkillStep((int)ID.HookShot, 3).Id],
        };
        Training.UpdateCharacterData(UsersDataManager.instance.GetPlayerById(14)!);
        Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.HookShot);

        Assert.Equal(
            [3u, 3u, 1u],
            new[] { ID.HookShot, ID.SelectHookShot, ID.Shoot }.Select(skill => Character.user!.GetZanraBehaviour(skill)!.level));
    }

    [Fact]
    public void Nothing_else_that_he_has_learned_comes_before_the_trained_skill()
    {
        Character user = Character.user!;
        user.skill.ResetSkills([(uint)ID.Fadeaway, (uint)ID.JumpShotSide], []);

        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.JumpShotSide);

        Assert.Null(user.GetZanraBehaviour(ID.Fadeaway));
        Assert.NotNull(user.GetZanraBehaviour(ID.JumpShotSide));

        Training.UpdateTrainingState(TrainingManager.State.Free);

        Assert.NotNull(user.GetZanraBehaviour(ID.Fadeaway));
    }

    [Fact]
    public void However_often_a_drill_begins_anew_nothing_piles_up()
    {
        int first = CountAfterStart();
        CountAfterStart();
        CountAfterStart();

        Assert.Equal(first, CountAfterStart());

        int CountAfterStart()
        {
            Training.UpdateTrainingState(TrainingManager.State.SkillPlay, (int)ID.Fadeaway);
            _match.Play(0.5);
            return _match.Manager.ui.Object.GetAllInChildren<Component>(inactiveToo: true).Count;
        }
    }

    /// <summary>In a demonstration every dunk succeeds, from wherever he stands.</summary>
    [Fact]
    public void The_helper_dunks_the_players_own_lob()
    {
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.AlleyoopPass);
        _match.Play(0.1);
        _match.Hold(Key.H, 0.1);
        _match.PlayUntil(() => _match.User.state.behaviour == ID.Dribble, 3);
        _match.Tilt(0, 1);
        _match.Play(0.1);
        _match.Hold(HeadlessMatch.Drive, 0.1);
        _match.Tilt(0, 0);
        _match.PlayUntil(() => Training.aiController.helper[0].state.behaviour == ID.AlleyoopDunk, 3);
        _match.PlayUntil(() => _match.Ball.state.goalIn, 2);
    }

    [Fact]
    public void A_skill_without_a_demonstration_waits_for_the_player()
    {
        Training.UpdateTrainingState(TrainingManager.State.Description, (int)ID.Shoot);

        _match.Play(5);

        Assert.Equal(TrainingManager.State.Description, Training.trainingState);
        Assert.False(Character.user!.input.moveEnable);
    }

    [Fact]
    public void A_record_is_the_same_after_it_was_saved_and_read()
    {
        Recorder recorder = Training.recorder;
        recorder.mode = Recorder.Mode.Record;
        recorder.Record("Move", new Vec3(0.5f, 0, -1), true);
        _match.Play(0.5);
        recorder.Record("Circle", true, false);
        recorder.mode = Recorder.Mode.Stop;
        string path = Path.Combine(_match.Engine.DataFolder, "record.xml");

        recorder.Save(path, new Vec3(1, 0.12f, 4), 90, new Vec3(0, 0.12f, 8.15f));
        Recorder.TrainingRecord record = recorder.Load(path)!;

        Assert.Equal(0.5f, record.duration, 2);
        Assert.Equal(new Vector3(1, 0.12f, 4), (Vector3)record.characterStartPosition);
        Assert.Equal(["Move", "Circle"], record.streams.Keys);
        Assert.Equal(-1, record.streams["Move"].Samples[0].data_z);
        Assert.True(record.streams["Circle"].Samples[0].data_bool);
        Assert.Equal(0.5f, record.streams["Circle"].Samples[0].time, 2);
    }

    [Theory]
    [InlineData("<characterStart duration='x'/>")]
    [InlineData("<other/>")]
    [InlineData("no record")]
    public void A_broken_record_is_none(string text)
    {
        string path = Path.Combine(_match.Engine.DataFolder, "broken.xml");
        File.WriteAllText(path, text);

        Assert.Null(Training.recorder.Load(path));
        Assert.Equal(Recorder.Mode.None, Training.recorder.mode);
    }

    private void Click(SceneObject control)
    {
        control.Get<Touchable>()!.Click();
        _match.Play(0.1);
    }
}
