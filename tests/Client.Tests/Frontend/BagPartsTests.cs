/*
 * Drives two boxes of the bag directly in one loaded scene. The constructor starts a game, loads
 * the widget scene and clicks through to the lobby; xUnit does that anew for each test, so neither
 * sees the other's boxes.
 */
using Sideline;

/// <summary>Parts of the bag that scripts drive.</summary>
public sealed class BagPartsTests : IDisposable
{
    private readonly GameProcess _game = new();
    private readonly Player _player;

    public BagPartsTests()
    {
        _player = new Player(_game);
        Scene.Load("assets/zanralobby/scene/widgets.scene");
        _player.Click("Lobby");
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_box_opens_names_what_it_holds_and_is_gone_again()
    {
        _player.Click("Coach/Box");
        _player.WaitFor(() => Player.Words.Contains("You get Coins ×500  Gems ×20  "), "what the box holds");
        _player.WaitFor(() => Player.Seen("Lobby/Box") is null, "the box to go");
        Assert.Empty(_game.Problems);
    }

    [Fact]
    public void The_second_box_runs_an_answer_once_and_takes_no_long_name()
    {
        int answers = 0;
        PopWindow2UI box = PopWindow2UI.instance;
        box.Show("Really?", "", () => answers++, null);
        // The first press runs the answer and closes the box, and the second must find nothing
        // left to run: one answer, camera off.
        box.OnClickOK();
        box.OnClickOK();
        Assert.Equal((1, false), (answers, box.rootCamera.Active));

        box.ShowChangeName(null, null);
        foreach (string typed in (string[])["一二三四五六", "一二三四五六七", "一二三四五六x"])
        {
            box.infd_nameField.Text = typed;
            box.OnCheckNameInput();
            Assert.Equal("一二三四五六", box.GetInputText());
        }

        // A name costs something, and this is only half of the one that was typed.
        box.infd_nameField.Text = "一二三四五六七";
        // Nothing has checked the text since it was set, so all seven characters are still there
        // when the name is confirmed.
        box.OnClickChangeNameOK();
        Assert.Contains("All that fits is 一二三四五六. Take that name?", Player.Words);
    }
}
