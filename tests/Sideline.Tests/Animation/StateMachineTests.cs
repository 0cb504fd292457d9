using System.Numerics;

namespace Sideline.Tests;

public sealed class StateMachineTests : IDisposable
{
    private const string Lamp = """
        <Object name="Lamp">
          <Animator>
            <States>
              <Item Name="rest"/>
              <Item Name="rise" Next="rest" Holds="busy"/>
              <Item Name="hum" Seconds="0.5" Loops="true" Speed="2">
                <Events><Item At="0.25"><Passed to="Bulb" call="Knock"/></Item></Events>
              </Item>
            </States>
            <Transitions>
              <Item To="rise" When="go"/>
              <Item From="rest" To="hum" When="level above 2; not off"/>
              <Item From="hum" To="rest" When="off" AtEnd="true"/>
            </Transitions>
          </Animator>
          <Object name="Bulb" position="0 1 0">
            <KnockCounter/>
            <Acts><List><Item Name="rise" Delay="0.5" Seconds="0.5" Ease="Linear" ToOffset="0 2 0"/></List></Acts>
          </Object>
        </Object>
        """;

    private readonly Engine _engine = new();

    [Fact]
    public void A_trigger_plays_a_state_once_whose_acts_move_what_is_below()
    {
        Animator lamp = Make();
        lamp.SetTrigger("go");
        Play(0.76);
        Assert.Equal(("rise", 1f, true), (lamp.CurrentState().Name, lamp.CurrentState().Length, lamp.GetBool("busy")));
        Assert.Equal(2, lamp.Find("Bulb")!.Transform.Position.Y, 0.05f);

        Play(0.3);
        Assert.Equal(("rest", false), (lamp.CurrentState().Name, lamp.GetBool("busy")));
        Assert.Equal(Vector3.UnitY, lamp.Find("Bulb")!.Transform.Position);
    }

    [Fact]
    public void A_loop_calls_in_every_round_and_is_left_only_at_the_end_of_one()
    {
        Animator lamp = Make();
        lamp.SetInteger("level", 2);
        Play(0.1);
        Assert.Equal("rest", lamp.CurrentState().Name);

        lamp.SetInteger("level", 3);
        Play(0.55);
        lamp.SetBool("off", true);
        Play(0.1);
        Assert.Equal("hum", lamp.CurrentState().Name);
        Play(0.5);
        Assert.Equal(("rest", 3), (lamp.CurrentState().Name, lamp.Find("Bulb")!.Get<KnockCounter>()!.Knocks));
    }

    [Fact]
    public void What_is_shown_again_begins_anew()
    {
        Animator lamp = Make();
        lamp.Play("rise", 0, 1);
        lamp.SetBool("off", true);
        lamp.Object.Active = false;
        lamp.Object.Active = true;

        Assert.Equal(("rest", false), (lamp.CurrentState().Name, lamp.GetBool("off")));
        Assert.Equal(Vector3.UnitY, lamp.Find("Bulb")!.Transform.Position);
    }

    [Fact]
    public void A_body_goes_on_to_the_next_state_at_the_end_of_a_clip()
    {
        Animator player = new Repertoire("MD").Enter();
        MachineState toss = new() { Name = "toss", Plays = "jumpshot", Next = "Move" };
        int entered = 0;
        toss.Entered.Add(() => entered++);
        player.States = [toss];
        Play(1.4);
        Assert.Equal(("toss", 1), (player.CurrentState().Name, entered));
        Play(0.4);
        Assert.Equal("Move", player.CurrentState().Name);
    }

    [Fact]
    public void A_condition_that_cannot_be_read_is_a_mistake_of_the_template()
        => Assert.Throws<TemplateException>(
            () => new TemplateFiles { ["lamp"] = Lamp.Replace("above", "over") }.Read("lamp").OrThrow());

    public void Dispose() => _engine.Dispose();

    private static Animator Make()
        => new TemplateFiles { ["lamp"] = Lamp }.Read("lamp").OrThrow().Copy<Animator>();

    private void Play(double seconds)
    {
        for (int i = 0; i < Math.Round(seconds * 100); i++)
        {
            _engine.Step(0.01f);
        }
    }
}

public sealed class KnockCounter : Component
{
    public int Knocks { get; private set; }

    public void Knock() => Knocks++;
}
