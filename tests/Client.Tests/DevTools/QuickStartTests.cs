/*
 * Starts a match by way of QuickStart and checks what the players own once it runs. Two tests
 * bring up a whole GameProcess, one from the scene file and one from a component added by hand,
 * and let a second of play pass before they read Character.user. The third calls QuickStart.Equip
 * on a bare CharacterInfo and needs no running game.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What the quick start gives the players.</summary>
public sealed class QuickStartTests
{
    [Fact]
    public void The_user_has_the_scenes_skills_and_the_computer_those_of_its_position_and_its_habits()
    {
        using GameProcess game = new();
        Scene.Load("Assets/Game/QuickStart.scene");
        game.Play(1);
        Character user = Character.user!;
        Assert.Equal((int)QuickStart.Player.Slant, user.characterid);
        Assert.Equal(3u, user.GetSpecificSkill(ID.Crossover).level);
        Assert.Equal(new CharacterSkill.Skill((uint)ID.ExDrivein, 3, true), user.GetSpecificSkill(ID.ExDrivein));

        Character opponent = Character.GetAllByTeam(user.opponentTeam)[0];
        // The opponent's skills are looked up by the name of its position, and all of them stand
        // at level 1, unlike the user's, which stand at 3.
        Assert.All(
            SkillDataManager.instance.tempEquippedSkillDatas[opponent.gamePosition.ToString()],
            skill => Assert.Equal(1u, opponent.GetSpecificSkill((ID)skill).level));
        Assert.Equal(
            AIAttributeCSVReader.instance.GetAttributeListByID(opponent.characterid, 1)!.steal, opponent.aiProb.steal);
        Assert.All(ZanraLobby2Game.Instance.characters, player => Assert.True(player.level >= 1));
        Assert.True(LuaScriptMgr.Current.IsOpen);
        Assert.Empty(game.Problems);
    }

    [Theory]
    [InlineData(ID.VimorDash, 11)]
    [InlineData(ID.BackRollTurn, 21)]
    public void The_user_begins_with_the_chosen_special_move(ID move, int player)
    {
        using GameProcess game = new();
        // The fields are set in the callback of Add, before Play runs a frame that could read
        // them.
        new SceneObject("QuickStart").Add<QuickStart>(start => (start.stage, start.specialMove) = (3, move));
        game.Play(1);
        Vimor gauge = Character.user!.skill.vimor!;
        Assert.Equal((player, move, true), (Character.user.characterid, gauge.current.charBehavID, gauge.isFull));
    }

    /// <summary>
    /// The expected text is "id:level" for each entry, and empty text means that Equip added none.
    /// A level of 9 arrives as 5, while 1 stays 1.
    /// </summary>
    [Theory]
    [InlineData(QuickStart.Skill.卡位, 9, "18:5")]
    [InlineData(QuickStart.Skill.天勾, 1, "208:1")]
    [InlineData(QuickStart.Skill.炫影暴扣_弃用_, 1, "")]
    [InlineData(QuickStart.Skill.dorian扣篮, 1, "")]
    public void A_chosen_skill_that_is_an_action_reaches_what_the_match_reads(
        QuickStart.Skill skill, int level, string read)
    {
        ZanraLobby2Game.CharacterInfo player = new();
        QuickStart.Equip(player, [new() { skill = skill, level = level }]);
        Assert.Equal(read, string.Join(' ', player.skillinfos.Select(each => $"{each.id}:{each.level}")));
    }
}
