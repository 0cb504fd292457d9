using Sideline;

/// <summary>The record that takes a match from the lobby to the court.</summary>
public sealed class HandOffTests
{
    [Fact]
    public void The_record_arrives_as_it_was_saved_and_a_damaged_one_is_replaced()
    {
        string folder = Directory.CreateTempSubdirectory("hand-off").FullName;
        using (Start(folder))
        {
            ZanraLobby2Game match = ZanraLobby2Game.Instance;
            match.gameMode = ZanraLobby2Game.GameMode.SINGLE_2ON2;
            match.stage = 6;
            match.characters.Add(new()
            {
                nickName = "<Kim & 李玲>",
                mentor_list = [-1, 7],
                stat = new() { run = 70 },
                skillinfos = [new() { id = 18, level = 5 }],
            });
            match.Save();
        }

        using (Start(folder))
        {
            ZanraLobby2Game match = ZanraLobby2Game.Instance;
            Assert.Equal((ZanraLobby2Game.GameMode.SINGLE_2ON2, 6), (match.gameMode, match.stage));
            ZanraLobby2Game.CharacterInfo player = Assert.Single(match.characters);
            Assert.Equal(("<Kim & 李玲>", 70f, 5u), (player.nickName, player.stat!.run, player.skillinfos[0].level));
            Assert.Equal([-1, 7], player.mentor_list);
        }

        File.WriteAllText(Path.Combine(folder, "ZanraLobby2Game.xml"), "<ZanraLobby2Game><stage>se");
        using (Start(folder))
        {
            Assert.Equal(ZanraLobby2Game.GameMode.NONE, ZanraLobby2Game.Instance.gameMode);
        }
    }

    private static Engine Start(string folder)
    {
        Engine engine = GameProcess.StartEngine();
        engine.DataFolder = folder;
        return engine;
    }
}
