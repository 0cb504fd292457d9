/*
 * Runs three scenery parts on a bare engine, without a match: a foot shadow, a mover and a light
 * map controller. Each test hangs the part on a fresh scene object, steps or calls it, and
 * compares exact results. The engine is shared by a test's objects and disposed after it.
 */
using System.Numerics;
using Sideline;

/// <summary>The small parts that templates put on scenery and effects.</summary>
public sealed class SceneryPartTests : IDisposable
{
    private readonly Engine _engine = new();

    [Fact]
    public void A_shadow_stays_flat_on_the_floor_below_a_jumper()
    {
        SceneObject jumper = new("Jumper");
        Transform shadow = new SceneObject("Shadow", jumper).Add<FootShadow>().Transform;
        jumper.Transform.Position = new Vector3(1, 2, 3);
        jumper.Transform.LocalAngles = new Vector3(20, 70, 0);
        _engine.Step();
        // The shadow takes X and Z from the jumper but neither his height of 2 nor his tilt.
        Assert.True(Vector3.Distance(new Vector3(1, 0.01f, 3), shadow.Position) < 1e-4f);
        Assert.Equal(-1, shadow.Forward.Y, 1e-4f);
    }

    [Fact]
    public void A_mover_waits_moves_by_frames_and_is_put_back()
    {
        Transform mover = new SceneObject("Mover")
            .Add<Forward_Moving>(added => (added.StartTime, added.Duration, added.Speed) = (0.1f, 0.25f, 1)).Transform;
        List<float> heights = [];
        for (int frame = 0; frame < 8; frame++)
        {
            // The wait of 0.1 s ends in the second frame. The mover then drops a whole unit a
            // frame, however short the frame, and is put back after four frames, which make 0.25
            // s.
            _engine.Step(0.0625);
            heights.Add(mover.Position.Y);
        }

        Assert.Equal([0, 0, -1, -2, -3, 0, -1, -2], heights);
    }

    [Theory]
    [InlineData(3, 1, 4, 1)]
    [InlineData(8, 1, 8, 8)]
    [InlineData(0, 6, 6, 6)]
    public void Light_maps_keep_only_a_shared_list_and_lengthen_a_short_one(int before, int own, int slots, int filled)
    {
        _engine.Drawables.LightMaps = [.. Enumerable.Repeat(new Picture(1, 1), before)];
        SceneObject group = new("Group");
        Scenery wall = new SceneObject("Wall", group).Add<Scenery>(added => added.LightMap = 2);
        EnvRenderController light = group.Add<EnvRenderController>();
        // The wall's 2 is noted here, before it is overwritten with -1, so SetLightMap can restore
        // it.
        EnvRenderController.BuildRenderersList(light);
        (light.lightMap, wall.LightMap) = ([.. Enumerable.Repeat(new Picture(1, 1), own)], -1);
        light.SetLightMap();

        IReadOnlyList<Picture?> maps = _engine.Drawables.LightMaps;
        Assert.Equal((slots, filled, 2), (maps.Count, maps.Count(map => map is not null), wall.LightMap));
        light.Enabled = false;
        Assert.All(_engine.Drawables.LightMaps, Assert.Null);
    }

    public void Dispose() => _engine.Dispose();
}
