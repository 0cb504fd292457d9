/*
 * Turns the distance fields of body, head, cloth and gear into one skinned mesh for each level of
 * detail. Build lists the parts that this body needs, each with its field, bounds, triangle budget
 * and rules, triangulates them in parallel, and appends them one by one while SkinWeights binds
 * them. Coarser levels are cut from finer ones, so the shares of detail must fall from first to
 * last. Surfaces that do not depend on hair, beard or gear are kept by kind and can serve another
 * mesher of the same body.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Builds the one merged, skinned mesh of a body.</summary>
internal sealed class CharacterMesher
{
    /// <summary>The mask of what has neither the jersey's side panels nor its print, such as sleeves.</summary>
    private const float PlainCloth = 0.24f;

    private readonly HumanSkeleton _skeleton;
    /// <summary>
    /// Holds one soup a level for each kind, made with the details of the Build that came first.
    /// The kind alone is the key, so all who share this must have the same shape and cut and build
    /// with the same details; a later Build with more levels would index past the end. Only
    /// geometry is shared: texture coordinates and masks are not part of Triangulate.
    /// </summary>
    private readonly ConcurrentDictionary<PartKind, TriangleSoup[]> _surfaces;
    private readonly BodySurface _body;
    private readonly HeadSurface _head;
    private readonly ClothSurface _cloth;
    private readonly DrapedSurface _draped;
    private readonly float _scale;
    private readonly float _girth;

    /// <summary>
    /// The upper arms may pull only at a jersey that has sleeves; otherwise the cloth follows
    /// trunk, clavicles and thighs.
    /// </summary>
    private Bone[] JerseyBones =>
    [
        Bone.Hips, Bone.Spine, Bone.Chest, Bone.RightClavicle, Bone.LeftClavicle, Bone.RightThigh, Bone.LeftThigh,
        .. _cloth.HasSleeves ? (Bone[])[Bone.RightUpperArm, Bone.LeftUpperArm] : [],
    ];

    /// <summary>
    /// Prepares a body. Another mesher of the same body in other headgear lends the surfaces that it has already.
    /// </summary>
    public CharacterMesher(HumanSkeleton skeleton, CharacterMesher? sameBody = null)
    {
        // This is the same dictionary and not a copy, so whatever either mesher adds later serves
        // the other too.
        _surfaces = sameBody?._surfaces ?? new();
        _skeleton = skeleton;
        _scale = skeleton.Scale;
        _girth = skeleton.Body.Bulk * _scale;
        _body = new BodySurface(skeleton);
        _head = new HeadSurface(skeleton);
        _cloth = new ClothSurface(skeleton, _body);
        _draped = new DrapedSurface(skeleton, _body, _cloth);
    }

    /// <summary>
    /// Builds the same body once for every share of the triangles, the largest first: 1 for players, 0.17 is enough
    /// for a spectator. Below that, limbs turn to paddles.
    /// </summary>
    public MeshData[] Build(params float[] details)
    {
        // The list is made for the first share only, and its cell sizes then hold for all levels.
        List<MeshPart> parts = ListParts(details[0]);
        TriangleSoup[][] surfaces = new TriangleSoup[parts.Count][];
        // Each turn writes only its own slot, so no lock is needed and the surfaces stay in the
        // order of the parts.
        Parallel.For(0, parts.Count, i =>
        {
            // These parts depend on hair, beard or gear, or share a kind with another part: hair
            // on the head, hair on the back and a beard are all Hair, and a cape is Jersey. Kept
            // by kind, one would be handed out for another. The head is here because hair decides
            // which of its triangles are hidden.
            bool isOwn = parts[i].IsWorn || parts[i].Kind is PartKind.Head or PartKind.Hair or PartKind.Gear;
            surfaces[i] = isOwn
                ? Triangulate(parts[i], details)
                : _surfaces.GetOrAdd(parts[i].Kind, _ => Triangulate(parts[i], details));
        });

        // One instance serves all levels, and it sees the whole dressed figure rather than the
        // single part.
        SkinWeights skinning = new(_skeleton, Everything);
        MeshData[] meshes = new MeshData[details.Length];
        for (int level = 0; level < meshes.Length; level++)
        {
            meshes[level] = new MeshData();
            for (int i = 0; i < parts.Count; i++)
            {
                skinning.Append(meshes[level], parts[i], surfaces[i][level]);
            }
        }

        return meshes;
    }

    private static TriangleSoup[] Triangulate(MeshPart part, float[] details)
    {
        const float MaxSnap = 0.006f;
        TriangleSoup surface = SurfaceNets.Build(part.Field, part.Min, part.Max, part.CellSize);
        // Hidden triangles go first, so that the budget is spent on what can be seen.
        if (part.IsHidden is not null)
        {
            surface.RemoveHidden(part.IsHidden);
        }

        TriangleSoup[] levels = new TriangleSoup[details.Length];
        for (int level = 0; level < levels.Length; level++)
        {
            float detail = part.KeepsDetail ? 1 : details[level];
            // The same soup is reduced further at each level. With details 1 and 0.17 the skin
            // aims at 2250 triangles and then, starting from those, at 382. A larger share after a
            // smaller one could not bring triangles back.
            MeshSimplifier.Simplify(surface, (int)(part.Triangles * detail), part.Importance);
            // Only the copy is snapped back to the field, with 6 mm as the limit; the next level
            // goes on from the soup as the simplifier left it.
            levels[level] = surface.Copy();
            levels[level].SnapToSurface(part.Field, MaxSnap);
        }

        return levels;
    }

    /// <summary>
    /// The bare skin without head and legs. Only the arms need the mirrored point here, as Torso
    /// and Neck see to both sides themselves.
    /// </summary>
    private float Skin(Vector3 p) =>
        Sdf.Union(
            Sdf.Union(_body.Torso(p, 0), _body.Neck(p), 0.05f),
            _body.RightArm(BodySurface.ToRightSide(p)),
            0.035f);

    /// <summary>The dressed figure, for baking how much light each spot sees.</summary>
    private float Everything(Vector3 p)
    {
        // Legs and shoes exist only on the right, so they are asked with the mirrored point.
        // Beard, head gear and draped pieces are not asked here, so a new kind of part shades
        // nothing until it is added.
        Vector3 right = BodySurface.ToRightSide(p);
        float upper = MathF.Min(MathF.Min(Skin(p), _head.Skin(p)), MathF.Min(_cloth.Jersey(p), _cloth.Shorts(p)));
        float lower = MathF.Min(MathF.Min(_body.RightLeg(right), _cloth.RightShoe(right)), _head.Hair(p));
        return MathF.Min(upper, lower);
    }

    private List<MeshPart> ListParts(float detail)
    {
        List<MeshPart> parts = [MakeSkin(), MakeHead()];
        if (_skeleton.Body.Hair != HairStyle.Bald)
        {
            parts.Add(MakeHair());
        }

        // Comes on top of the hair on the head, not in its place: these two styles have a part
        // that follows the head and one that follows the back.
        if (_skeleton.Body.Hair is HairStyle.Veil or HairStyle.Plait)
        {
            parts.Add(MakeHairOnBack());
        }

        if (_skeleton.Body.Beard != BeardStyle.None)
        {
            parts.Add(MakeBeard());
        }

        parts.AddRange([MakeJersey(), MakeShorts(), MakeLegs(), MakeShoes()]);
        foreach (Gear gear in _skeleton.Body.Wears)
        {
            // The order of the Gear values is the rule here: those before Apron sit on the head,
            // and those from Apron up to KneePads are draped over the body. Later ones make a part
            // only if they are named above, as knee pads and pompoms are. A new value must
            // therefore go into the right stretch of the enum.
            if (gear is Gear.KneePads)
            {
                parts.Add(MakeKneePads());
            }
            else if (gear is Gear.Pompoms)
            {
                parts.Add(MakePompoms());
            }
            else if (gear < Gear.Apron)
            {
                parts.Add(MakeHeadGear(gear));
            }
            else if (gear < Gear.KneePads)
            {
                parts.Add(MakeDraped(gear));
            }
        }

        // Below a first share of 0.6 the cells grow by half, from 8.5 to 12.75 mm for the skin.
        // Details of 1 and 0.17 keep fine cells for both levels, since only the first is looked
        // at.
        float coarser = detail < 0.6f ? 1.5f : 1;
        // OrderBy is stable, so parts of one kind stay in the order in which they were added.
        return [.. parts.OrderBy(part => part.Kind).Select(part => part with { CellSize = part.CellSize * coarser })];
    }

    private MeshPart MakeSkin()
    {
        Vector3 wrist = _skeleton[Bone.RightHand];
        Vector3 shoulder = _skeleton[Bone.RightUpperArm];
        float armLength = (wrist - shoulder).Length();
        float underJersey = _skeleton[Bone.Chest].Y + 0.06f * _scale;
        float underArm = 0.06f * _girth;
        // Decides the second mask of the skin. It is 1 wherever x is above 0; on the other side it
        // is 1 only with one of these pieces, and 0 without.
        bool coversBoth = _skeleton.Body.Wears.Any(gear => gear is Gear.Sleeves or Gear.Gloves or Gear.Wristbands);
        // The box is as wide on both sides because the skin holds both arms. It reaches 25 cm past
        // the wrists, to take in the fingers.
        Vector3 min = new(-wrist.X - 0.25f * _scale, wrist.Y - 0.22f * _scale, -0.16f * _girth);
        Vector3 max = new(wrist.X + 0.25f * _scale, _skeleton[Bone.Head].Y + 0.05f * _scale, 0.18f * _girth);
        // Three kinds of skin are hidden: what lies under the jersey away from its holes, what
        // lies inside the head, and the trunk below underJersey as long as it is clear of the
        // arms. Importance favours everything from 2 cm before the wrist outward, so that the
        // fingers outlast the simplifying. The first mask runs along the arm, 0 at the shoulder
        // and 1 at the wrist.
        return new MeshPart(PartKind.Skin, Skin, min, max)
        {
            CellSize = 0.0085f,
            Triangles = 2250,
            BoneRadius = 0.04f,
            Bones = [
                Bone.Chest, Bone.RightClavicle, Bone.RightUpperArm, Bone.RightForearm, Bone.RightHand,
                Bone.RightFingers,
                Bone.LeftClavicle, Bone.LeftUpperArm, Bone.LeftForearm, Bone.LeftHand, Bone.LeftFingers,
                Bone.Neck,
            ],
            // 3 cm of skin stay under every cloth edge, so that a bent arm never shows a gap. A raised one opens its hole.
            IsHidden = p =>
                (_cloth.Jersey(p) < -0.004f && MathF.Min(_cloth.ArmHole(p) - underArm, _cloth.NeckHole(p)) > 0.028f)
                || _head.Skin(p) < -0.012f
                || (p.Y < underJersey
                    && _cloth.ArmHole(p) > underArm
                    && _body.Torso(p, 0) < 0.006f
                    && _body.RightArm(BodySurface.ToRightSide(p)) > 0.012f),
            Importance = p => MathF.Abs(p.X) > wrist.X - 0.02f ? 2.6f : 1,
            Masks = (p, _) => new Vector2(
                Vector3.Dot(BodySurface.ToRightSide(p) - shoulder, HumanSkeleton.ArmDirection) / armLength,
                p.X > 0 || coversBoth ? 1 : 0),
        };
    }

    private MeshPart MakeHead()
    {
        Vector3 centre = _head.Centre;
        float size = _head.Size;
        Vector3 min = centre - new Vector3(0.13f, 0.15f, 0.15f) * size;
        Vector3 max = centre + new Vector3(0.13f, 0.16f, 0.16f) * size;
        // The face is projected straight from the front: the centre of the head gives 0.5 and 0.5,
        // and half of FaceArt.Width to a side reaches the edge of the picture. The back of the
        // head gets the same coordinates as the front, and only z in the second mask tells them
        // apart. Importance gives the front, from 5 cm before the centre, three times the weight.
        return new MeshPart(PartKind.Head, _head.Skin, min, max)
        {
            CellSize = 0.0075f,
            Triangles = 1250,
            Bones = [Bone.Head],
            IsHidden = p => _head.Hair(p) < -0.010f,
            Importance = p => p.Z > centre.Z + 0.05f * size ? 3 : 1,
            TexCoord = p => new Vector2(
                0.5f - (p.X - centre.X) / (FaceArt.Width * size),
                0.5f - (p.Y - centre.Y) / (FaceArt.Width * size)),
            Masks = (p, _) => new Vector2(p.Y - centre.Y, p.Z - centre.Z) / size,
        };
    }

    private MeshPart MakeHair()
    {
        HairStyle style = _skeleton.Body.Hair;
        // Styles of many strands or tips get 900 triangles instead of 520, as their outline would
        // suffer first.
        bool isIntricate = style is HairStyle.Locs or HairStyle.Spikes or HairStyle.Braids or HairStyle.Curls
            or HairStyle.Mohawk or HairStyle.Plaits or HairStyle.Mop or HairStyle.Flame
            or HairStyle.Mane or HairStyle.Plait;
        float fadesAtEdge = style is HairStyle.Fade or HairStyle.FlatTop or HairStyle.Mohawk or HairStyle.Undercut
            or HairStyle.TopKnot
            ? 1
            : 0;
        Vector3 min = _head.Centre - new Vector3(0.24f, 0.26f, 0.27f) * _head.Size;
        Vector3 max = _head.Centre + new Vector3(0.24f, 0.32f, 0.18f) * _head.Size;
        // Hair goes where it lies more than 14 mm inside the head or where IsCovered says so. The
        // skin of the head is hidden in turn 10 mm under the hair, so the two overlap and leave no
        // gap between them.
        return new MeshPart(PartKind.Hair, _head.Hair, min, max)
        {
            CellSize = 0.009f,
            Triangles = isIntricate ? 900 : 520,
            Bones = [Bone.Head],
            IsHidden = p => _head.Skin(p) < -0.014f || _head.IsCovered(p),
            Masks = (p, _) => new Vector2((p.Y - _head.Centre.Y) / _head.Size, fadesAtEdge),
        };
    }

    /// <summary>Goes with the back, so that it never swings through it when the head turns.</summary>
    private MeshPart MakeHairOnBack()
    {
        // The box lies wholly behind z = 0 and reaches further to -x than to +x. As with every
        // part, a shape that leaves its box is cut off, so the bounds must grow along with the
        // field.
        Vector3 min = new(-0.32f * _scale, _skeleton[Bone.Hips].Y - 0.10f * _scale, -0.36f * _girth);
        Vector3 max = new(0.15f * _scale, _skeleton[Bone.Neck].Y + 0.08f * _scale, 0);
        return new MeshPart(PartKind.Hair, p => _draped.Hair(_skeleton.Body.Hair, p), min, max)
        {
            CellSize = 0.010f,
            Triangles = 380,
            BoneRadius = 0.10f,
            Bones = [Bone.Hips, Bone.Spine, Bone.Chest, Bone.Neck],
            IsHidden = p => _cloth.Jersey(p) < -0.006f,
        };
    }

    private MeshPart MakeBeard()
    {
        // Reaches far down and hardly up: the full beard of BeardSurface ends 0.128 + 0.112 = 0.24
        // below the centre, and its waves add 6 mm, which 0.27 still holds.
        Vector3 min = _head.Centre - new Vector3(0.13f, 0.27f, 0.06f) * _head.Size;
        Vector3 max = _head.Centre + new Vector3(0.13f, 0.04f, 0.18f) * _head.Size;
        return new MeshPart(PartKind.Hair, _head.Beard, min, max)
        {
            CellSize = 0.007f,
            Triangles = 340,
            KeepsDetail = true,
            Bones = [Bone.Head],
            IsHidden = p => _head.Skin(p) < -0.006f,
        };
    }

    private MeshPart MakeDraped(Gear gear)
    {
        bool hangsOnLegs = gear is Gear.Apron or Gear.Skirt;
        // Stiff pieces hang on the chest bone alone and lie on no other part, so they keep their
        // shape when the trunk bends.
        bool isStiff = gear is Gear.Hood or Gear.BowTie;
        Vector3 min = new(-0.34f * _girth, _skeleton[Bone.Hips].Y - 0.36f * _scale, -0.32f * _girth);
        Vector3 max = new(0.34f * _girth, _skeleton[Bone.Neck].Y + 0.28f * _scale, 0.36f * _girth);
        PartKind kind = gear switch
        {
            Gear.Skirt => PartKind.Shorts,
            Gear.Cape => PartKind.Jersey, // or nobody could tell from behind who it is, and for whom he plays
            _ => PartKind.Gear,
        };
        // IsWorn keeps the piece out of the shared surfaces. A skirt has the kind of the shorts
        // and a cape that of the jersey, so without it one could be handed out for the other. The
        // masks follow the kind as well: skirt and cape give a height above their lower edge
        // first, as shorts do, while the rest give their accent.
        return new MeshPart(kind, p => _draped.Distance(gear, p), min, max)
        {
            CellSize = 0.010f,
            Triangles = gear switch { Gear.BowTie => 200, Gear.Belt => 320, Gear.Hood => 440, _ => 620 },
            KeepsDetail = hangsOnLegs,
            IsWorn = true,
            LiesOn = isStiff ? [] : hangsOnLegs ? [PartKind.Jersey, PartKind.Shorts] : [PartKind.Jersey],
            Bones = isStiff ? [Bone.Chest] : JerseyBones,
            IsHidden = p => _draped.IsHidden(gear, p),
            TexCoord = OnJersey,
            Masks = gear switch
            {
                Gear.Skirt => (p, _) => new Vector2(p.Y - _skeleton[Bone.Hips].Y + 0.27f * _scale, 1),
                Gear.Cape => (p, normal) => new Vector2(p.Y - _draped.CapeHem, normal.Z < -0.4f ? -1 : PlainCloth),
                _ => (p, _) => new Vector2(_draped.Accent(gear, p), 0),
            },
        };
    }

    private MeshPart MakeHeadGear(Gear gear)
    {
        // Frames are thin, and cells of 8.5 mm could step over them, so these two get cells of
        // half the size.
        bool isFine = gear is Gear.Glasses or Gear.Monocle;
        Vector3 min = _head.Centre - new Vector3(0.29f, 0.15f, 0.29f) * _head.Size;
        Vector3 max = _head.Centre + new Vector3(0.29f, 0.37f, 0.28f) * _head.Size;
        return new MeshPart(PartKind.Gear, p => _head.Gear(gear, p), min, max)
        {
            CellSize = isFine ? 0.0042f : 0.0085f,
            Triangles = isFine ? 460 : 620,
            KeepsDetail = true,
            Bones = [Bone.Head],
            IsHidden = p => _head.Skin(p) < -0.004f,
            Masks = (p, _) => new Vector2(_head.Accent(gear, p), 0),
        };
    }

    private MeshPart MakeKneePads()
    {
        Vector3 knee = _skeleton[Bone.RightShin];
        Vector3 size = new Vector3(0.11f, 0.12f, 0.12f) * _girth;
        // Modelled around the right knee only, which is why the leg is asked without mirroring;
        // BothSides provides the left one.
        return new MeshPart(PartKind.Gear, _cloth.RightKneePad, knee - size, knee + size)
        {
            CellSize = 0.009f,
            Triangles = 300,
            KeepsDetail = true,
            Bones = [Bone.RightThigh, Bone.RightShin],
            BothSides = true,
            IsHidden = p => _body.RightLeg(p) < -0.006f,
        };
    }

    private MeshPart MakePompoms()
    {
        const float Radius = 0.14f;
        // The middle of the pompom lies 10 cm beyond the wrist along the arm, so that it surrounds
        // the hand.
        Vector3 centre = _skeleton[Bone.RightHand] + (HumanSkeleton.ArmDirection * 0.1f);
        // Half the box is 0.14 * 1.4 = 0.196 m. The tufts reach 0.14 + 0.028 = 0.168 m at most, so
        // they are not cut off.
        Vector3 size = new(Radius * 1.4f);
        return new MeshPart(PartKind.Gear, p => Tufts(p - centre), centre - size, centre + size)
        {
            CellSize = 0.012f,
            Triangles = 360,
            KeepsDetail = true,
            Bones = [Bone.RightHand],
            BothSides = true,
        };

        // A sphere whose radius swings by up to 28 mm. The value is no exact distance, but its
        // sign is right, and the surface lies where it is 0.
        static float Tufts(Vector3 q)
            => q.Length() - Radius + (0.028f * MathF.Sin(q.X * 55) * MathF.Sin(q.Y * 55) * MathF.Sin(q.Z * 55));
    }

    /// <summary>Where on the printed sheet a point of a jersey lies.</summary>
    private Vector2 OnJersey(Vector3 p) => new(
        Math.Clamp(0.5f - p.X / (0.44f * _scale), 0.01f, 0.99f),
        0.5f - (p.Y - _skeleton[Bone.Chest].Y) / (0.62f * _scale));

    private MeshPart MakeJersey()
    {
        float chest = _skeleton[Bone.Chest].Y;
        // With sleeves the box must reach past the elbow; without them the width of the trunk is
        // enough.
        float wide = _cloth.HasSleeves ? _skeleton[Bone.RightForearm].X + 0.16f * _scale : 0.30f * _girth;
        Vector3 min = new(-wide, _cloth.JerseyHem - 0.03f, -0.24f * _girth);
        Vector3 max = new(wide, _skeleton[Bone.Neck].Y + 0.08f * _scale, 0.27f * _girth);
        // Cloth is dropped only near an arm or neck hole and only where it runs more than 22 mm
        // inside the skin. Elsewhere it stays, because there the skin is what gets hidden.
        return new MeshPart(PartKind.Jersey, _cloth.Jersey, min, max)
        {
            CellSize = 0.011f,
            Triangles = 1000,
            BoneRadius = 0.10f,
            Bones = JerseyBones,
            IsHidden = p => Skin(p) < -0.022f && MathF.Min(_cloth.ArmHole(p), _cloth.NeckHole(p)) < 0.03f,
            TexCoord = OnJersey,
            Masks = (p, normal) =>
            {
                // The distance to the nearest edge, be it arm hole, neck or hem, so that one mask
                // can trim all of them.
                float toEdge = MathF.Min(MathF.Min(_cloth.ArmHole(p), _cloth.NeckHole(p)), p.Y - _cloth.JerseyHem);
                // Rises smoothly from 0 at 7 cm above the chest joint to 1 at 13 cm, on an average
                // body.
                float shoulder = Sdf.SmoothStep(chest + 0.07f * _scale, chest + 0.13f * _scale, p.Y);
                float frontness = MathF.Max(MathF.Abs(normal.Z), shoulder); // no side panel on the shoulders
                // Sleeves are what lies further out than 17 cm and beyond the start of the arm.
                // Their direction no longer matters, as the constant replaces the frontness worked
                // out above.
                if (_cloth.HasSleeves && MathF.Abs(p.X) > 0.17f * _scale && _cloth.AlongArm(p) > 0)
                {
                    frontness = PlainCloth;
                }

                // The sign tells back from front and the size tells how squarely the cloth faces
                // that way. The cape uses the same code, with -1 on its back.
                return new Vector2(toEdge, normal.Z < 0 ? -frontness : frontness);
            },
        };
    }

    private MeshPart MakeShorts()
    {
        Vector3 min = new(-0.34f * _girth, _cloth.ShortsHem - 0.03f, -0.18f * _girth);
        Vector3 max = new(0.34f * _girth, _skeleton[Bone.Hips].Y + 0.09f * _scale, 0.19f * _girth);
        return new MeshPart(PartKind.Shorts, _cloth.Shorts, min, max)
        {
            CellSize = 0.012f,
            Triangles = 900,
            BoneRadius = 0.085f,
            Bones = [Bone.Hips, Bone.RightThigh, Bone.LeftThigh],
            IsHidden = p => _cloth.Jersey(p) < -0.02f,
            Masks = (p, normal) =>
            {
                // Multiplying by the sign of x makes this positive on the outer side of both legs.
                float outward = normal.X * MathF.Sign(p.X);
                // The distance from a line down the side of the leg, with a surcharge for cloth
                // that does not face outward. At outward 0.45 or more nothing is added, at 0 it is
                // 0.072 and at -1 it is 0.232, so the inner side of a leg never counts as near the
                // stripe.
                float fromSideStripe = MathF.Abs(p.Z - 0.004f) + 0.16f * MathF.Max(0, 0.45f - outward);
                return new Vector2(p.Y - _cloth.ShortsHem, fromSideStripe);
            },
        };
    }

    private MeshPart MakeLegs()
    {
        float ankle = _skeleton[Bone.RightFoot].Y;
        IReadOnlyList<Gear> wears = _skeleton.Body.Wears;
        bool hasRings = wears.Contains(Gear.Stripes);
        // Divides the height above the ankle in the first mask, so with long socks the same mask
        // value lies twice as high on the leg. The 9 for rings and leggings stretches it over the
        // whole leg, and it wins when long socks are worn too.
        float sockLength = hasRings || wears.Contains(Gear.Leggings) ? 9 : wears.Contains(Gear.LongSocks) ? 2 : 1;
        // Starts at the middle of the body, since BothSides adds the left leg.
        Vector3 min = new(0, ankle - 0.02f, -0.13f * _girth);
        // Goes on 12 cm above the hem, so that the open top of the leg ends inside the shorts.
        Vector3 max = new(0.30f * _scale, _cloth.ShortsHem + 0.12f * _scale, 0.13f * _girth);
        return new MeshPart(PartKind.Leg, _body.RightLeg, min, max)
        {
            CellSize = 0.010f,

            // Thick calves would come apart, and their socks hang out of the shoes.
            Triangles = _skeleton.Body.Bulk > 1.25f ? 480 : 320,
            Bones = [Bone.RightThigh, Bone.RightShin],
            BothSides = true,
            IsHidden = p => _cloth.RightShoe(p) < -0.012f,
            Masks = (p, _) => new Vector2((p.Y - ankle) / _scale / sockLength, hasRings ? p.Y * 90 : 0),
        };
    }

    private MeshPart MakeShoes()
    {
        Vector3 ankle = _skeleton[Bone.RightFoot];
        // Begins 2 cm below the floor at y = 0, which leaves room for the underside of the sole to
        // close within the box.
        Vector3 min = new(ankle.X - 0.09f * _scale, -0.02f, -0.14f * _scale);
        Vector3 max = new(ankle.X + 0.09f * _scale, 0.21f * _scale, 0.26f * _scale);
        // Foot and toes share the shoe, so it can bend at the ball of the foot. Dividing by
        // ShoeScale gives the masks the same values at the same spot of a shoe of any size.
        return new MeshPart(PartKind.Shoe, _cloth.RightShoe, min, max)
        {
            CellSize = 0.0075f,
            Triangles = 480,
            BoneRadius = 0.03f,
            Bones = [Bone.RightFoot, Bone.RightToes],
            BothSides = true,
            Masks = (p, _) => new Vector2(p.Y, p.Z - ankle.Z) / _cloth.ShoeScale,
        };
    }
}
