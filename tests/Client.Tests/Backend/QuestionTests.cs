using Sideline;

/// <summary>What a view asks ends in some way, and is taken up only while it is wanted.</summary>
public sealed class QuestionTests : IDisposable
{
    private const string Success = """[{"err":0,"detail":{"words":"here"}}]""";

    private readonly ScriptGame _game = new();
    private readonly SilentBackEnd _backEnd;
    private readonly Sheet _view;
    private readonly Touchable _button;
    private readonly List<string> _taken = [];

    public QuestionTests()
    {
        _backEnd = SilentBackEnd.OfFunctions(_game.Engine);
        _view = new SceneObject("Sheet").Add<Sheet>();
        _button = new SceneObject("Button", _view.Object).Add<Touchable>();
    }

    public void Dispose()
    {
        _backEnd.Dispose();
        _game.Dispose();
        Assert.Empty(_game.Errors);
    }

    [Theory]
    [InlineData(Success, "here")]
    [InlineData("""[{"err":1,"reason":"No."}]""", "")]
    [InlineData("""[{"err":3,"reason":"Sure?"}]""", "")]
    [InlineData("""[{"err":4,"reason":"No."}]""", "")]
    [InlineData("""[{"err":7,"reason":"No."}]""", "")]
    [InlineData("no JSON", "")]
    [InlineData(null, "")]
    public void TheControlThatAskedRestsUntilTheEnd(string? reply, string taken)
    {
        Ask();
        Assert.False(_button.Interactable);
        if (reply is null)
        {
            HqFuncSocket.instance.SetReConnectStatus();
        }
        else
        {
            _backEnd.Say(2001, reply);
        }

        Assert.True(_button.Interactable);
        Assert.Equal(taken, string.Concat(_taken));
    }

    [Fact]
    public void WhatIsAskedWithoutAConnectionIsGivenUpInTime()
    {
        HqFuncSocket.instance.Close();
        Ask();
        Play(HqFuncSocket.TIME_OUT_SECONDS - 1);
        Assert.False(_button.Interactable);
        Play(2);
        Assert.True(_button.Interactable);
    }

    [Fact]
    public void AReplyIsDroppedWhenItsViewHasGoneOrShowsSomethingElse()
    {
        (Action Change, bool IsWanted)[] cases =
        [
            (() => { }, true),
            (_view.TurnPage, false),
            (() => _view.Object.Active = false, false),
            (_view.Object.DestroyNow, false),
        ];
        foreach (((Action change, bool isWanted), int index) in cases.Select((each, index) => (each, index)))
        {
            _taken.Clear();
            Ask();
            change();
            _backEnd.Say((int)HqFuncSocket.tagKey, Success);
            Assert.Equal((index, isWanted), (index, _taken.Count > 0));
        }
    }

    [Fact]
    public void AScriptAsksThroughTheViewAroundIt()
    {
        _game.Define("Screens/Asker", """
            local Asker = Behaviour()
            function Asker:Press()
              self:Ask(import("HttpModule").instance:GetSeasonHistory(), function(detail, text)
                got = detail.words .. #text
              end, self.args.button)
            end
            return Asker
            """);
        LuaTarget script = new SceneObject("Script", _view.Object).Add<LuaTarget>(target =>
        {
            target.luaFileName = "Screens/Asker";
            target.values = [new LuaArgument { name = "button", @object = _button.Object }];
        });
        script.InvokeLuaMethod("Press");
        Assert.False(_button.Interactable);
        _backEnd.Say(2001, Success);
        Assert.True(_button.Interactable);
        Assert.Equal($"here{Success.Length}", _game.Do("return got"));
    }

    private void Ask() => _view.Ask(
        HttpModule.instance.GetSeasonHistory(), detail => _taken.Add(detail.Text("words")), asker: _button);

    private void Play(double seconds)
    {
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            _game.Engine.Step();
        }
    }

    private sealed class Sheet : View;
}
