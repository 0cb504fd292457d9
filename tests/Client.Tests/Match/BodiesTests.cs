/*
 * Goes through the character table and checks that models, clips and pictures fit what the match
 * and the screens ask of them. The tests build asset paths from the body shape, the model name or
 * the number of a look, load what lies there and measure it; bodies put into the scene are
 * destroyed before the next row. Two helpers work on the corners that Figure.PlaceCorners returns:
 * IsInJersey finds an arm inside the belly, and ReachOf finds how far a body goes towards the edge
 * of its picture.
 */
using System.Numerics;
using Sideline;
using Zanra;

public sealed class BodiesTests : IDisposable
{
    private const int MostTriangles = 9200;

    /// <summary>How many times as wide as high the portrait of a loading card is.</summary>
    private const float Card = 174 / 260f;

    private readonly TestGame _game = new();

    /// <summary>
    /// Tries the ids from 1 to 200; those without a row give null and are dropped by OfType. A
    /// character with a higher id would be left out, so the range has to grow with the table.
    /// </summary>
    private static CharacterTable.Row[] Models
        => [.. Enumerable.Range(1, 200).Select(CharacterTable.Find_id).OfType<CharacterTable.Row>()];

    [Fact]
    public void Everybody_in_the_table_has_a_model_with_all_that_the_match_looks_for()
    {
        // Keeps the loop from passing on an empty or shortened table.
        Assert.True(Models.Length >= 98);
        foreach (CharacterTable.Row row in Models)
        {
            string path = $"assets/zanrashare/res/charactermodels/{row.bodyShape.ToLowerInvariant()}/{row.fbx}.fbx";
            Template? template = AssetBundleLoader.LoadPrefab(path);
            Assert.True(template is not null, $"{row.name} has no model at {path}.");

            SceneObject model = template.Copy();
            Assert.NotNull(model.Get<Animator>()!.Skeleton);
            Assert.NotNull(model.Find("Ball_Point"));
            // The path is followed from the root of the model, so a bone renamed or inserted on
            // the way makes Find fail, even if the last one is still there.
            Assert.NotNull(model.Find(
                "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2/Bip01 Neck/Bip01 Head/Bip01 HeadNub"));
            Assert.NotNull(
                model.Find(
                    "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2/Bip01 Neck/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand"));
            Assert.NotNull(model.Find("Bip01/Bip01 Pelvis/Bip01 L Thigh/Bip01 L Calf"));
            // The body is taken from the third child, so the order of the children is part of what
            // a model has to keep.
            int triangles = model.Children[2].Get<Figure>()!.Model!.Mesh.TriangleCount;
            Assert.True(triangles is > 5000 and < MostTriangles, $"{row.name} has {triangles} triangles.");
            model.Destroy();
        }
    }

    [Fact]
    public void Nobody_is_hollow_when_he_raises_his_arms()
    {
        // Square centimetres of the inside that count as open; 30 itself already fails.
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
    public void No_belly_swallows_an_arm_that_holds_the_ball()
    {
        // The MD controller serves all body shapes here; only its keep clip is replaced below by
        // the one of the shape under test.
        AnimatorController controller = AssetBundleLoader.LoadAsset<AnimatorController>(
            "Assets/ZanraGame/Res/CharacterAnimations/MD/MD_controller.controller")!;
        foreach (CharacterTable.Row row in Models)
        {
            string folder = $"assets/zanrashare/res/charactermodels/{row.bodyShape.ToLowerInvariant()}";
            string clips = $"Assets/ZanraGame/Res/CharacterAnimations/{row.bodyShape}/Assets/Defaults";
            Animator player = AssetBundleLoader.LoadPrefab($"{folder}/{row.fbx}.fbx")!.Copy().Get<Animator>()!;
            player.Controller = new AnimatorOverrideController(row.bodyShape, controller)
            {
                ["keep"] = AssetBundleLoader.LoadAsset<CharacterAnimation>(clips, $"{clips}/keep.asset")!.clip,
            };
            player.Play("keep");
            SolvedPose seen = player.PoseForDrawing()!;
            Figure figure = player.Object.GetInChildren<Figure>()!;
            // The figure needs the matrices of the solved pose before its corners are placed.
            // Otherwise they would not match the joints that the points on the arm come from.
            figure.Bones = seen.SkinMatrices;
            Vector3[] corners = figure.PlaceCorners();
            Limb arm = player.Skeleton!.Limbs[Skeleton.LeftArm];
            // Tries points from the end joint of the left arm up to four tenths of the way to its
            // lower joint, the stretch nearest to the ball.
            for (float up = 0; up < 0.5f; up += 0.1f)
            {
                Vector3 point = Vector3.Lerp(seen.Joints[arm.End], seen.Joints[arm.Lower], up);
                Assert.False(IsInJersey(point, figure.Model!.Mesh, corners), $"{row.fbx} has his arm in his belly.");
            }

            player.Object.Destroy();
        }
    }

    [Fact]
    public void Pictures_cut_off_neither_hats_nor_hands()
    {
        foreach (CharacterTable.Row row in Models)
        {
            // The pictures are numbered by look, which is the row's id plus ModelSpan.
            int look = row.id + SkinData.ModelSpan;
            string speaker = string.Format(UILoadingCharacterSlot.PORTRAIT_IMAGE_PATH, look);
            string head = $"Assets/ZanraLobby/Res/UnpackedImages/CharacterIcon/Portraits_{look}.png";
            Assert.True(ReachOf(speaker, 1) is { X: < 1, Y: < 1 }, $"{row.fbx} speaks.");
            Assert.True(ReachOf(speaker, Card) is { X: < 1, Y: < 1 }, $"{row.fbx} has a card.");
            // Only the top is checked, as the head picture may cut the body off at its sides.
            Assert.True(ReachOf(head, 1).Y < 1, $"{row.fbx} has a hat.");
        }
    }

    /// <summary>They stand side by side on the loading screen.</summary>
    [Fact]
    public void On_their_cards_nobody_is_much_smaller_than_another()
    {
        Dictionary<string, float> heights = [];
        foreach (CharacterTable.Row row in Models)
        {
            SceneObject holder = new("Picture");
            holder.Add<DrawingView>().Drawing = AssetBundleLoader.LoadAsset<Drawing>(
                string.Format(UILoadingCharacterSlot.PORTRAIT_IMAGE_PATH, row.id + SkinData.ModelSpan));
            // Span is the height that the frame takes in, so its inverse tells how large the body
            // appears: a span of 2 gives 0.5 and a span of 4 gives 0.25. Beside the first, the
            // second would fail, being below 0.325. Add throws on a name it already has, so each
            // row needs its own fbx.
            heights.Add(row.fbx, 1 / holder.GetInChildren<FigureView>()!.Frame(Card).Span);
            holder.DestroyNow();
        }

        float tallest = heights.Values.Max();
        Assert.DoesNotContain(heights, each => each.Value < tallest * 0.65f);
    }

    [Fact]
    public void Every_clip_of_the_table_lies_where_the_match_looks_for_it()
    {
        CharacterAnimationLoadTable.Row[] rows =
            [.. CharacterAnimationLoadTable.animRows.Values.SelectMany(group => group)];
        // An empty table would let the loops below pass without looking for a clip.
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

        // Takes what follows the first comma of each line, and TrimEnd removes a carriage return.
        // A line without a comma is taken whole, because IndexOf then gives -1 and the slice
        // starts at 0.
        HashSet<string> numbered =
            [.. table.Text.Split('\n').Select(line => line[(line.IndexOf(',') + 1)..].TrimEnd())];
        // Clip names that the controller does not have as states need no number and are skipped.
        Assert.DoesNotContain(controller.ClipNames, state => controller.Has(state) && !numbered.Contains(state));
    }

    /// <summary>Whether the jersey lies both before and behind a point.</summary>
    private static bool IsInJersey(Vector3 point, MeshData mesh, Vector3[] corners)
    {
        const int jersey = 3;
        // Looks along the z axis and keeps the jersey triangles that cover the point. It lies
        // within one when it is on the same side of all three edges, whichever way round they run.
        // The first corner stands for the triangle in both its part and its depth, so the depth is
        // approximate.
        float[] depths =
        [
            .. mesh.Triangles.Chunk(3)
                .Where(triangle => FigureLook.PartOf(mesh.Colors[triangle[0]]) == jersey
                    && IsLeft(triangle[0], triangle[1]) == IsLeft(triangle[1], triangle[2])
                    && IsLeft(triangle[1], triangle[2]) == IsLeft(triangle[2], triangle[0]))
                .Select(triangle => corners[triangle[0]].Z),
        ];
        // One layer in front and one behind mean that the point is inside: at z = 0, depths of
        // -0.1 and 0.2 do. With no triangle over the point the answer is false.
        return depths.Any(depth => depth > point.Z) && depths.Any(depth => depth < point.Z);

        // The sign of the cross product tells the side: from (0, 0) to (1, 0), the point (0, 1)
        // gives 1 > 0 and is left. A point on the line itself is not.
        bool IsLeft(int from, int to)
        {
            (Vector3 a, Vector3 b) = (corners[from], corners[to]);
            return (b.X - a.X) * (point.Y - a.Y) > (b.Y - a.Y) * (point.X - a.X);
        }
    }

    /// <summary>How far the body in a picture comes to its side and to its top, which are at 1.</summary>
    private Vector2 ReachOf(string path, float shape)
    {
        SceneObject holder = new("Picture");
        holder.Add<DrawingView>().Drawing = AssetBundleLoader.LoadAsset<Drawing>(path);
        FigureView view = holder.GetInChildren<FigureView>()!;
        (float height, float span) = view.Frame(shape);
        Vector3 middle = new(0, height, 0);
        const float distance = 7;
        // The eye stands about 7 m away and slightly above the middle. The angle is chosen so that
        // a height of span fills the picture at that distance: for a span of 2 it is twice the
        // arctangent of 1/7.
        Matrix4x4 eye = Matrix4x4.CreateLookAt(middle + new Vector3(0, 0.7f, -distance), middle, Vector3.UnitY)
            * Matrix4x4.CreatePerspectiveFieldOfView(2 * MathF.Atan(span / 2 / distance), shape, 1, 20);
        Vector2 reach = default;
        // Figures with a single bone are no bodies and are left out.
        foreach (Figure figure in view.Stage.GetAllInChildren<Figure>(inactiveToo: true).Where(figure => figure.Bones!.Length > 1))
        {
            // Corners under the lower edge are skipped before the division by W, since a portrait
            // may cut the body off there.
            foreach (Vector4 seen in figure.PlaceCorners().Select(corner => Vector4.Transform(corner, eye)).Where(seen => seen.Y > -seen.W))
            {
                // X counts by its size, so both sides are covered, while Y keeps its sign, so only
                // the top is. A result of 1 or more means that something is cut off.
                reach = Vector2.Max(reach, new Vector2(MathF.Abs(seen.X), seen.Y) / seen.W);
            }
        }

        holder.DestroyNow();
        return reach;
    }

    public void Dispose() => _game.Dispose();
}
