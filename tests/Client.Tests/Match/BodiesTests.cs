using Sideline;
using Zanra;

public sealed class BodiesTests : IDisposable
{
    private const int MostTriangles = 9200;

    private readonly TestGame _game = new();

    private static CharacterTable.Row[] Models
        => [.. Enumerable.Range(1, 200).Select(CharacterTable.Find_id).OfType<CharacterTable.Row>()];

    [Fact]
    public void Everybody_in_the_table_has_a_model_with_all_that_the_match_looks_for()
    {
        Assert.True(Models.Length >= 98);
        foreach (CharacterTable.Row row in Models)
        {
            string path = $"assets/zanrashare/res/charactermodels/{row.bodyShape.ToLowerInvariant()}/{row.fbx}.fbx";
            Template? template = AssetBundleLoader.LoadPrefab(path);
            Assert.True(template is not null, $"{row.name} has no model at {path}.");

            SceneObject model = template.Copy();
            Assert.NotNull(model.Get<Animator>()!.Skeleton);
            Assert.NotNull(model.Find("Ball_Point"));
            Assert.NotNull(model.Find(
                "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2/Bip01 Neck/Bip01 Head/Bip01 HeadNub"));
            Assert.NotNull(
                model.Find(
                    "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2/Bip01 Neck/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand"));
            Assert.NotNull(model.Find("Bip01/Bip01 Pelvis/Bip01 L Thigh/Bip01 L Calf"));
            int triangles = model.Children[2].Get<Figure>()!.Model!.Mesh.TriangleCount;
            Assert.True(triangles is > 5000 and < MostTriangles, $"{row.name} has {triangles} triangles.");
            model.Destroy();
        }
    }

    [Fact]
    public void Nobody_is_hollow_when_he_raises_his_arms()
    {
        const int most = 30;
        foreach (CharacterTable.Row row in Models)
        {
            string folder = $"assets/zanrashare/res/charactermodels/{row.bodyShape.ToLowerInvariant()}";
            Animator player = AssetBundleLoader.LoadPrefab($"{folder}/{row.fbx}.fbx")!.Copy().Get<Animator>()!;
            string clips = $"Assets/ZanraGame/Res/CharacterAnimations/{row.bodyShape}/Assets/Defaults";
            AnimationClip shot = AssetBundleLoader.LoadAsset<CharacterAnimation>(clips, $"{clips}/jumpshot.asset")!.clip!;

            // From obliquely in front and from the side, where nobody looks under an apron.
            int open = Math.Max(Silhouette.CountInsides(player, shot, 50), Silhouette.CountInsides(player, shot, 90));
            Assert.True(open < most, $"{row.name} is open in {open} square centimetres.");
            player.Object.Destroy();
        }
    }

    [Fact]
    public void Every_clip_of_the_table_lies_where_the_match_looks_for_it()
    {
        CharacterAnimationLoadTable.Row[] rows =
            [.. CharacterAnimationLoadTable.animRows.Values.SelectMany(group => group)];
        Assert.NotEmpty(rows);
        foreach (string shape in (string[])["MD", "GD", "WG", "PW", "CT"])
        {
            foreach (CharacterAnimationLoadTable.Row row in rows)
            {
                bool isDefault = CharacterAnimationLoadTable.isDefaultAnim(row.animation_name);
                string folder =
                    $"Assets/ZanraGame/Res/CharacterAnimations/{shape}/Assets/{(isDefault ? "Defaults" : "Equips")}";
                string path = $"{folder}/{(isDefault ? "" : shape + "@")}{row.animation_name}.asset";
                CharacterAnimation? record = AssetBundleLoader.LoadAsset<CharacterAnimation>(folder, path);
                Assert.True(record?.clip is not null, $"There is no clip at {path}.");
            }
        }
    }

    [Fact]
    public void Messages_can_name_every_state_by_a_number()
    {
        TextAsset table =
            AssetBundleLoader.LoadAsset<TextAsset>("assets/zanragame/res/tables/characteranimationclips.csv")!;
        AnimatorController controller = AssetBundleLoader.LoadAsset<AnimatorController>(
            "Assets/ZanraGame/Res/CharacterAnimations/MD/MD_controller.controller")!;

        HashSet<string> numbered =
            [.. table.Text.Split('\n').Select(line => line[(line.IndexOf(',') + 1)..].TrimEnd())];
        Assert.DoesNotContain(controller.ClipNames, state => controller.Has(state) && !numbered.Contains(state));
    }

    public void Dispose() => _game.Dispose();
}
