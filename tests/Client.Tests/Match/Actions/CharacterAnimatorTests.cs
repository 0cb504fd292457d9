using System.Numerics;
using Sideline.Tests;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

public sealed class CharacterAnimatorTests : IDisposable
{
    private readonly Gym _gym = new();
    private readonly Character _player;

    public CharacterAnimatorTests()
    {
        _player = _gym.Add(0, new Vector3(0, 0, 6));
        _gym.Learn(_player, ID.CharacterMove);
        _gym.Learn(_player, ID.Shoot);
    }

    private CharacterAnimator Animator => _player.animator;

    public void Dispose() => _gym.Dispose();

    [Fact]
    public void A_shot_plays_to_its_end_and_then_the_player_runs_again()
    {
        _player.skill.ProcessZanraTransition(ID.Shoot);
        Play("jumpshot", ago: 0);
        float length = CharacterAnimation.Find("MD", "jumpshot")!.clip!.Length;
        _gym.Run(length - 0.1);
        Assert.Equal(length - 0.1f, Animator.GetElapsedTime("jumpshot"), 0.05f);
        Assert.False(Animator.animEnd);
        Assert.Equal(ID.Shoot, _player.currentBehaviour!.charBehavID);

        _gym.Run(0.2);
        Assert.True(Animator.animEnd);
        Assert.Equal(ID.CharacterMove, _player.currentBehaviour!.charBehavID);
    }

    [Fact]
    public void A_state_from_the_past_is_where_it_would_be_by_now()
    {
        _gym.Run(1);
        Play("jumpshot", ago: 0.3f);
        _gym.Run(1 / 60.0);
        Assert.InRange(Animator.GetElapsedTime("jumpshot"), 0.28f, 0.35f);

        Play("jumpshot", ago: 0);
        _gym.Run(1 / 60.0);
        Assert.InRange(Animator.GetElapsedTime("jumpshot"), 0.28f, 0.38f);
        _player.state.forceAnimPlay = true;
        Play("jumpshot", ago: 0);
        _gym.Run(1 / 60.0);
        Assert.InRange(Animator.GetElapsedTime("jumpshot"), 0, 0.03f);
    }

    [Fact]
    public void Slow_motion_comes_stays_and_goes()
    {
        Animator.SetSpeed(0.1f, 0.2f, 0.5f);
        _gym.Run(0.15);
        Assert.Equal(1, Animator.GetSpeed());
        _gym.Run(0.3);
        Assert.InRange(Animator.GetSpeed(), 0.09f, 0.2f);
        _gym.Run(0.6);
        Assert.Equal(1, Animator.GetSpeed());

        Animator.SetSpeed(0.1f, 0, 1);
        Animator.SetSpeed(1, 0, 0);
        _gym.Run(0.5);
        Assert.Equal(1, Animator.GetSpeed());
    }

    [Fact]
    public void Players_who_only_stand_there_take_no_memory()
    {
        _gym.Add(1, new Vector3(1, 0, 6));
        Play("Move", ago: 0);
        _gym.Run(3);

        Assert.Equal(0, Memory.TakenBy(() => _gym.Run(1)));
    }

    private void Play(string animation, float ago)
    {
        _player.state.motionstate = animation;
        _player.state.time = GameTime.local - ago;
        Animator.OnCharacterStateChanged(_player.state);
    }
}
