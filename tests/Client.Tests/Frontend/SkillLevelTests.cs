/*
 * Checks that learned skill levels take effect in play. The first test equips one account in the
 * database, takes it through matchmaking to a served room, then plays the same account against the
 * computer, and compares the skills both ways of starting a game hand out. The second walks
 * through the skills on offer and asks that each level describe a gain over the one before.
 */
using BackEnd;
using static ZanraLobby2Game;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What a character has learned beyond the first level, from the lobby onto the court.</summary>
public sealed class SkillLevelTests
{
    private const int TwoOnTwo = 5;
    /// <summary>
    /// In the skill ids the hundred thousands hold the level less one: 400301 is skill 301 at level
    /// 5, and 200201 is skill 201 at level 3, as Describe prints them. A zero leaves its slot
    /// empty.
    /// </summary>
    private const int Guard = 2;

    /// <summary>A crossover of level 5, a floater of level 3, close marking of level 2, and a style.</summary>
    private static readonly int[] s_slots = [400301, 200201, 20002, 0, 0, 10403];

    [Fact]
    public void LevelsAndMarkingAreTheSameAgainstTheComputerAndOnAServer()
    {
        using TestServer server = new(PuppetGame.Into);
        Peer ann = server.Join("Ann");
        server.Execute($"UPDATE characters SET exp = 20000");
        // Positions count from 1, so the six entries fill 1 to 6, and only the last, the style, is
        // stored as fancy.
        foreach ((int place, int skill) in s_slots.Index())
        {
            server.Execute($"""
                INSERT INTO skill_slots (uid, character, is_fancy, pos, skill)
                VALUES ({ann.Uid}, {Guard}, {place == 5}, {place + 1}, {skill})
                """);
        }

        ann.Tell("StartMatching", $"type={TwoOnTwo}");
        // The matching push is awaited only after the server's clock has moved on; the test itself
        // doesn't wait these 15 seconds.
        server.Clock.Advance(TimeSpan.FromSeconds(15));
        string room = $"findex={ann.Await(PushKey.Matching).Number("findex")}";
        ann.Tell("MatchingReady", room);
        ann.Tell("ThreeSelectMasterPlayer", $"playerid={Guard}&player2=5");
        ann.Tell("GameReady", room);
        ann.Await(PushKey.CreateGameRoomSuccess);
        CharacterInfo served = new();
        // What the server gave its game process is read from the room file and equipped through
        // HeroDataManager, so it can be compared in the same form as the lobby's own character.
        HeroDataManager.Equip(served, RoomFile.Read(File.ReadAllText(server.Puppet().RoomPath)).Players
            .Single(player => player.Uid == ann.Uid).Skills!.Select(skill => (skill.Group, skill.Level, skill.Type)));
        server.KillPuppet();
        // The served game and Ann's connection end before the client logs in under the same name.
        ann.HangUp();

        using OnlineGame game = new(server);
        Player player = Player.LoggingIn(game.Game, "Ann");
        foreach (string step in (string[])["GuideBtn", "Computer/Two", "Levels/Easy", "Start"])
        {
            player.Click(step);
        }

        // The characters and the court's displays are read only once play has begun.
        player.WaitFor(() => Zanra.GameManager.Instance?.state.behaviour == Zanra.GameBehaviour.ID.Playing);
        Assert.Equal("301/5 201/3 | 20002 | 10403", Describe(served));
        Assert.Equal(Describe(served), Describe(ZanraLobby2Game.Instance.characters[0]));

        Zanra.Character user = Zanra.Character.user!;
        // Equal lists don't prove an effect, so the marking, the crossover's motion and the name
        // on display are each checked on the court.
        Assert.Equal(20002, user.stat.statuesEffect.GetPassiveBehaviour(Zanra.PassiveBehaviour.ID.Mark)?.data.id);
        Assert.True(user.GetZanraBehaviour(ID.Crossover)!.Plays("crossover_left_lv2"));
        Zanra.GameManager.Current.ui.plays.skillName!.Show(ID.Crossover, user.state, user);
        Assert.Equal("Crossover Lv5", Zanra.GameManager.Current.ui.plays.skillName!.skillName!.Text);
    }

    [Fact]
    public void EveryLevelThatIsSoldDoesSomethingBetter()
    {
        using GameProcess game = new();
        foreach (IGrouping<int, SkillOffer> skill in Table.Of("characters").Rows
            .SelectMany(character => SkillRequests.OffersTo(character.Number("id"))).DistinctBy(offer => offer.Id)
            .GroupBy(offer => SkillStep.Of(offer.Id).Skill))
        {
            SkillStep[] steps = [.. skill.Select(offer => SkillStep.Of(offer.Id)).OrderBy(step => step.Level)];
            // Neighbouring levels are paired: levels 1, 2 and 3 give (1, 2) and (2, 3), and a
            // skill with a single level gives no pair.
            foreach ((SkillStep before, SkillStep next) in steps.Zip(steps.Skip(1)))
            {
                string gain = SkillGain.Of(next, before.Level);
                Assert.True(gain.Length > 0 && !gain.Contains("SKILLS_UP"), $"{next} does \"{gain}\".");
            }
        }
    }

    private static string Describe(CharacterInfo player)
        => string.Join(' ', player.skillinfos.Select(skill => $"{skill.id}/{skill.level}"))
            + $" | {string.Join(' ', player.passives!)} | {string.Join(' ', player.vimorStyles!)}";
}
