using System.Numerics;
using Sideline;

/// <summary>
/// Has a character outside a match show off now and then, with the effects that his moves ask for. Each effect is made
/// once, and begins anew when it is asked for again.
/// </summary>
public sealed class KoOutModle : Component
{
    private const string Effects = "assets/zanralobby/res2/charactereffect/";

    // What the states of the animator ask for.
    private const string ToAction = "ToAction";
    private const string ToIdle = "IsToIdle";
    private const string Waited = "Waited";

    private const string Ball = "Ball";

    /// <summary>The bones as the table of effects calls them.</summary>
    private static readonly Dictionary<string, string> s_bones = new()
    {
        ["Head"] = "Bip01 Head",
        ["Spine2"] = "Bip01 Spine2",
        ["LThigh"] = "Bip01 L Thigh",
        ["LCalf"] = "Bip01 L Calf",
        ["RThigh"] = "Bip01 R Thigh",
        ["RCalf"] = "Bip01 R Calf",
        [Ball] = "Ball_Point",
        ["RHand"] = "Bip01 R Hand",
        ["LHand"] = "Bip01 L Hand",
        ["LClavicle"] = "Bip01 L Clavicle",
        ["RClavicle"] = "Bip01 R Clavicle",
        ["LUpperArm"] = "Bip01 L UpperArm",
        ["RUpperArm"] = "Bip01 R UpperArm",
        ["Pelvis"] = "Bip01 Pelvis",
    };

    /// <summary>All effects that were made so far.</summary>
    public readonly List<SceneObject> EffectList = [];

    public Transform? model;
    public Animator? ani;

    /// <summary>What the animator played in the last frame.</summary>
    public AnimatorState aninfo { get; private set; }

    public SkinData? skinData { get; private set; }

    public CharacterData? characterData { get; private set; }

    /// <summary>Gives a body its moves for outside a match: it dribbles, and every few seconds shows off.</summary>
    public static void Enliven(Animator body, SkinData look)
    {
        if (body.Get<KoOutModle>() is not null)
        {
            return;
        }

        KoOutModle life = body.Object.Add<KoOutModle>();
        life.ani = body;
        life.SetData(body.Transform, look);
        MachineState idle = new() { Name = "idle", Plays = "dribble_relax_rhand" };
        MachineState action = new() { Name = "action", Plays = "celebrate_flex" };
        idle.Entered.Add(() => life.HoldBall(true));
        action.Entered.Add(() => life.HoldBall(false));
        StateEvent roar = new() { At = 0.44f };
        roar.Passed.Add(() => life.OnAnimEffect("out_hoop;out_stars"));
        action.Events.Add(roar);
        body.States = [idle, action, new() { Name = "stand", Plays = "win_stand" }];
        body.Transitions =
        [
            new() { From = ["idle"], To = "action", When = [When($"not {ToAction}"), When($"{Waited} above 5")] },
            new() { From = ["action"], To = "idle", When = [When(ToIdle)], AtEnd = true },
            new() { To = "stand", When = [When("Stand")] },
        ];
        body.Play("idle");

        static Condition When(string text) => Condition.Parse(text, null);
    }

    public void SetData(Transform model, SkinData skinData)
    {
        (this.model, this.skinData) = (model, skinData);
        characterData = CharacterDataManager.instance.GetCharacterDataByID(skinData.playerID);
    }

    /// <summary>Lets him show off.</summary>
    public void PlayAction() => Ask(toAction: false, toIdle: false);

    /// <summary>Has him go on waiting after this.</summary>
    public void PlayIdle() => Ask(toAction: true, toIdle: true);

    public void PlayStand() => ani?.SetBool("Stand", true);

    /// <summary>A move asks for effects, with ";" between.</summary>
    public void OnAnimEffect(string animation_key) => PlayEffect(animation_key);

    public void PlayEffect(string animation_key)
    {
        foreach (string name in animation_key.Split(';'))
        {
            SceneObject? effect = EffectList.Find(made => made.Name == name) ?? Make(name);
            if (effect is not null)
            {
                Reset(effect);
                effect.Active = true;
            }
        }
    }

    public void StartEffect() => EffectList.ForEach(effect => effect.Active = true);

    public void CloseEffect() => EffectList.ForEach(Reset);

    /// <inheritdoc/>
    protected override void OnEnabled() => CloseEffect();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (ani is null)
        {
            return;
        }

        aninfo = ani.CurrentState();
        ani.SetFloat(Waited, aninfo.Time);
        if (aninfo.NormalizedTime >= 0.5f && aninfo.IsName("idle"))
        {
            PlayAction();
        }
        else if (aninfo.NormalizedTime >= 0.5f && aninfo.IsName("action"))
        {
            PlayIdle();
        }
    }

    private static void Reset(SceneObject effect)
    {
        effect.Active = false;
        effect.Transform.Reset();
    }

    private void Ask(bool toAction, bool toIdle)
    {
        ani?.SetBool(ToAction, toAction);
        ani?.SetBool(ToIdle, toIdle);
    }

    private void HoldBall(bool holds) => BoneOf(Ball)?.Active = holds;

    private SceneObject? Make(string name)
    {
        if (AssetBundleLoader.LoadPrefab($"{Effects}{name}.prefab") is not { } template)
        {
            return null;
        }

        SceneObject effect = template.Copy(
            PublicDataManager.modleeffects.TryGetValue(name, out OutEffectData? row) ? BoneOf(row.bone) : null);
        effect.Name = name;
        EffectList.Add(effect);
        return effect;
    }

    /// <summary>
    /// What an effect hangs on. On the ground, and for a bone that he lacks, that is he himself; there is no other for a
    /// ball, and none at all for a name that no body has.
    /// </summary>
    private SceneObject? BoneOf(string bone) => bone is "" or "Ground" ? Object
        : !s_bones.TryGetValue(bone, out string? name) ? null
        : model?.Object.FindBelow(name) ?? (bone == Ball ? null : Object);
}
