using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;
using StyleType = Zanra.AnimationInventory.StyleType;

public sealed class AnimationInventoryTests : IDisposable
{
    private readonly Gym _gym = new();
    private readonly Character _player;
    private readonly AnimationInventory _inventory = new();

    public AnimationInventoryTests()
    {
        _player = _gym.Add(0, new Vector3(0, 0, 6));
    }

    public void Dispose() => _gym.Dispose();

    [Fact]
    public void Every_use_brings_the_next_animation_last_one_first()
    {
        _inventory.Initialize(_player, ID.Shoot, StyleType.Default);
        _inventory.AddItemToInventory("Shots", "jumpshot");
        _inventory.AddItemToInventory("Shots", "jumpshot_near");
        _inventory.AddItemToInventory("Shots", "bottom_shot");
        _inventory.AddItemToInventory("Shots", "no such clip");
        Assert.Equal("shots", _player.state.category);

        List<string> played = [];
        for (int i = 0; i < 4; i++)
        {
            played.Add(_inventory.name);
            _inventory.Reset();
        }

        Assert.Equal(["bottom_shot", "jumpshot_near", "jumpshot", "bottom_shot"], played);
        Assert.True(_inventory.haveBallOut);
        Assert.True(_inventory.cancelTime < _inventory.ballOutTime);
        Assert.Equal("shots", _inventory.GetCategoryByAnimationName("jumpshot"));
        Assert.False(_inventory.Contains("shots", "no such clip"));
    }

    [Fact]
    public void Two_sided_animations_have_a_variant_for_each_hand_and_others_serve_both()
    {
        _inventory.Initialize(_player, ID.Layup, StyleType.rhandAndlHand);
        _inventory.AddItemToInventory("layup", "layupshot");
        _inventory.SetCategory("layup", isLeft: true);
        Assert.Equal("layupshot_lhand", _inventory.name);
        _inventory.SetCategory("layup", isLeft: false);
        Assert.Equal("layupshot_rhand", _inventory.name);

        _inventory.AddItemToInventory("other", "jumpshot");
        Assert.Equal("jumpshot", _inventory.name);
        _inventory.SetCategory("other", isLeft: true);
        Assert.Equal("jumpshot", _inventory.name);
    }

    [Fact]
    public void A_copy_of_a_player_plays_what_his_state_says()
    {
        _inventory.Initialize(_player, ID.Shoot, StyleType.Default);
        _inventory.AddItemToInventory("shots", "jumpshot");
        _inventory.AddItemToInventory("shots", "bottom_shot");
        _player.charType = CharacterType.USER_REMOTE;
        _player.state.motionstate = "jumpshot";

        Assert.Equal("jumpshot", _inventory.name);
    }

    [Theory]
    [InlineData(ScaleOption.XYZ, false, 1.2f, 0.5f, 1)]
    [InlineData(ScaleOption.XYZ, true, 1.2f, 0.8f, 1)]
    [InlineData(ScaleOption.Y, false, 1, 0.5f, 1)]
    [InlineData(ScaleOption.XZ, false, 1.2f, 1, 1)]
    public void A_way_is_stretched_within_its_range(ScaleOption option, bool constraint, float x, float y, float z)
        => Assert.Equal(new Vector3(x, y, z), _inventory.GetScale(
            new Vector3(2, 1, 0), new Vector3(3, 0.5f, 1), new Vector3(1.2f, 1.5f, 2), option, constraint));

    [Fact]
    public void A_layup_reaches_the_rim_from_where_the_player_is()
    {
        _player.Transform.Position = new Vector3(-1, 0, 9.5f);
        _inventory.Initialize(_player, ID.Layup, StyleType.Default);
        _inventory.AddItemToInventory("layup", "layupshot_rhand");

        _inventory.CalcScaleValue(Gym.Rim, new Vector3(3, 3, 3), ScaleOption.XYZ, false);

        Vector3 hand = _inventory.GetHandPositionInWorld();
        Assert.InRange(Vector3.Distance(hand.YZero(), Gym.Rim.YZero()), 0, 0.6f);
        Assert.InRange(_inventory.yaw, 15, 30);
    }

    [Fact]
    public void A_player_turns_only_so_far_from_his_opponent()
    {
        Character opponent = _gym.Add(1, new Vector3(0, 0, 10));
        _inventory.Initialize(_player, ID.Shoot, StyleType.Default);
        _inventory.SetYawConstrain(opponent, 30);

        Assert.Equal(30, _inventory.CalcYaw(new Vector3(5, 0, 6)), 3);
        Assert.Equal(-30, _inventory.CalcYaw(new Vector3(-5, 0, 6)), 3);
        _inventory.data.Reset();
        Assert.Equal(90, _inventory.CalcYaw(new Vector3(5, 0, 6)), 3);
    }
}
