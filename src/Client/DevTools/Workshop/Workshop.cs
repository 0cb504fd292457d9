using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A match with a button for each of the small tools that are fitted to a player or to a ball.</summary>
public sealed class Workshop : Component
{
    private const string PlayerTag = "Player";

    /// <summary>The effect that is tried.</summary>
    public Template effect = null!;

    /// <summary>A ball that only the physics moves.</summary>
    public Template practiceBall = null!;

    /// <summary>Names the clip that is tried.</summary>
    public InputField clip = null!;

    /// <summary>Says what came of it where nothing else shows that.</summary>
    public Label words = null!;
    public BallVelocitySimulator thrower = null!;
    public TransformRecorder recorder = null!;
    public Ko_GameSelfDefining presets = null!;

    private SceneObject? _ball;
    private Routine? _record;

    private static Character User => Character.user!;

    /// <summary>Has the user's body play the clip, with the effect at his head.</summary>
    public void TestEffect()
    {
        EffectTester tester = User.model!.GetOrAdd<EffectTester>();
        tester.particleSystem ??= effect.Copy().Get<ParticleSystem>();
        (tester.clip, tester.bone) = (clip.Text, EffectTester.Bone.Head);
        bool isKnown = tester.GetLength() > 0;
        words.Text = isKnown ? "" : Localization.Localize("WORKSHOP_NO_CLIP");
        if (!isKnown)
        {
            return;
        }

        tester.PlayCharacterAnimation();
        tester.PlayParticleSystem();
    }

    /// <summary>Drops a ball onto the user, who gives it back more speed than the floor.</summary>
    public void DropBall()
    {
        if (_ball.OrNull() is null)
        {
            _ball = practiceBall.Copy();
            SceneObject shape = new("PracticeBody", User.Object) { Tag = PlayerTag, Layer = _ball.Layer };
            shape.Add<SphereCollider>(sphere => (sphere.Center, sphere.Radius) = (new Vector3(0, 1.5f, 0), 0.4f));
        }

        RigidBody body = _ball!.Get<RigidBody>()!;
        body.IsKinematic = false;
        body.Transform.Position = User.position + new Vector3(0.1f, 3, 0);
        recorder.target = body.Transform;
        _record?.Stop();
        _record = Run(recorder.Record());
    }

    /// <summary>Has the ball fall as it did.</summary>
    public void ReplayBall() => Run(EndRecord());

    public void ThrowBall() => thrower.StartPhysicsBall();

    public void SavePreset()
    {
        presets.Test();
        words.Text = Markup.Plain(Ko_GameSelfDefining.FilePath);
    }

    /// <summary>Has the opponent box out, or think for himself again.</summary>
    public void BoxOut()
    {
        Character rival = Character.GetAllByTeam(User.opponentTeam)[0];
        AITestBoxout? running = rival.Get<AITestBoxout>();
        bool begins = running == null;
        rival.Get<DeepLearningAIController>()?.Enabled = !begins;
        rival.HandOver(toUser: false, toAI: !begins);
        if (begins)
        {
            rival.Object.Add<AITestBoxout>(test => test.target = User.position);
        }
        else
        {
            running!.Destroy();
            rival.input.triangle = false;
        }
    }

    /// <summary>Runs the tree with which the language of the trees is tried out, and says how far it has counted.</summary>
    public void RunTree() => Run(FollowTree());

    private IEnumerator FollowTree()
    {
        BTTestActor actor = Object.Add<BTTestActor>();
        yield return Wait.Seconds(1);
        words.Text = string.Format(Localization.Localize("WORKSHOP_COUNTED"), actor.Value1);
        actor.Destroy();
    }

    private IEnumerator EndRecord()
    {
        recorder.recording = false;
        yield return Wait.Until(() => recorder.clip is not null || recorder.target is null);
        recorder.Play();
    }
}
