using System.Numerics;
using Zanra;
using Action = Zanra.CharacterBehaviour.ID;

/// <summary>A player with the ball and a keyboard, and a basket from everywhere.</summary>
public sealed class FirstBasketTests : IDisposable
{
    private const int MostTries = 30;
    private const float LayupRange = 2.8f;

    private readonly HeadlessMatch _match = new();

    public FirstBasketTests()
    {
        _match.Begin(_match.User);
        _match.Bench(_match.Opponent, -6, 3);
    }

    [Theory]
    [InlineData(0, 4, 3)]
    [InlineData(4, 8, 2)]
    [InlineData(0, 11, 2)]
    public void Standing_he_shoots_until_one_goes_in(float x, float z, int points)
    {
        Try(() =>
        {
            _match.Place(_match.User, x, z);
            _match.Play(0.2);
            _match.Hold(HeadlessMatch.Shoot, 0.3);
        });
        Assert.Equal((points, 0), _match.Score);
    }

    [Fact]
    public void Running_to_the_basket_he_lays_the_ball_up_or_dunks_it()
    {
        Try(() =>
        {
            _match.Place(_match.User, 3, 7);
            Vector3 way = Vector3.Normalize((Basket.Rim - _match.User.position).YZero());
            _match.Tilt(way.X, way.Z);
            _match.PlayUntil(() => Basket.FlatDistance(_match.User.position) < LayupRange, 3);
            _match.Hold(HeadlessMatch.Shoot, 0.3);
            _match.Tilt(0, 0);
            Assert.Contains(_match.User.state.behaviour, new[] { Action.Layup, Action.Dunk });
        });
        Assert.Equal((2, 0), _match.Score);
    }

    [Fact]
    public void A_tap_only_pretends_to_shoot()
    {
        _match.Place(_match.User, 0, 8);
        _match.Play(0.2);
        _match.Hold(HeadlessMatch.Shoot, 0.1);
        _match.Play(1);
        Assert.True(_match.Ball.IsOwner(_match.User.charID));
    }

    public void Dispose() => _match.Dispose();

    /// <summary>Shoots again and again with a new ball until it goes in.</summary>
    private void Try(System.Action shoot)
    {
        for (int attempt = 0; attempt < MostTries; attempt++)
        {
            if (attempt > 0)
            {
                _match.GiveBall(_match.User);
            }

            shoot();
            _match.PlayUntil(() => _match.Ball.state.behaviour == BallBehaviour.ID.SHOOT, 2);
            bool goalIn = _match.Ball.state.goalIn;
            _match.PlayUntil(() => _match.State == GameBehaviour.ID.GoalIn || _match.Ball.state.loseballTime < GameTime.local - 0.1f, 4);
            if (goalIn)
            {
                return;
            }
        }

        Assert.Fail($"None of {MostTries} shots went in.");
    }
}
