using System.ComponentModel;
using System.Numerics;
using Sideline;
using Component = Sideline.Component;

namespace Zanra;

/// <summary>
/// One way in which the ball moves. The ball has one for each <see cref="ID"/> and keeps one of them enabled: every
/// record that comes into force enables its control anew, also when the control was enabled already.
/// </summary>
[StepOrder(MatchStep.Ball)]
public abstract partial class BallBehaviour : Component, IExtensible, INotifyPropertyChanged
{
    /// <summary>Whether a special pass has told what it gives its receiver.</summary>
    public bool isVimorInitialized;

    /// <summary>What the receivers of special passes gain on their gauge.</summary>
    public readonly Dictionary<CharacterBehaviour.ID, float> vimorDictionary = [];

    private ExtensionStore? extensionObject;

    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>Which of the five this is.</summary>
    public abstract ID ballBehavID { get; }

    protected static Ball ball => Ball.Current;

    protected static BallState state => ball.state;

    protected static GameManager gameManager => GameManager.Current;

    protected static Transform rim => Stage.Current.rim;

    protected Animator? animation => Get<Animator>();

    protected RigidBody rigidbody => Get<RigidBody>()!;

    /// <summary>What a layup's flights are filed under.</summary>
    public static Type GetLayupType(bool near_dist) => near_dist ? Type.LAYUP_NEAR : Type.LAYUP;

    public virtual ExtensionStore? GetExtensionObject(bool createIfMissing)
    {
        if (createIfMissing)
        {
            extensionObject ??= new ExtensionStore();
        }

        return extensionObject;
    }

    /// <summary>Where the ball is by a record at a match time.</summary>
    public virtual Vector3 GetPosition(BallState state, float time) => ball.position;

    /// <summary>Has the receivers of a special pass gain something on their gauge.</summary>
    public virtual void InitializeVimor(CharacterBehaviour.ID characterBehaviourID, float value)
    {
        // Only the control of an owned ball has receivers to reward.
    }

    /// <summary>Moves the ball on.</summary>
    public virtual void ManualUpdate(float deltaTime)
    {
        // A control that leaves the ball to physics or to its owner has nothing to move.
    }

    public virtual void Vibrate(int intensity) => NativeUtility.instance?.Vibrate(intensity);

    public virtual void OnPropertyChanged(string propertyName)
        => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));

    /// <summary>Lets go of the ball that hangs on a hand.</summary>
    private protected void ReleaseFromHand()
    {
        if (Object.ActiveInScene)
        {
            Object.MoveUnder(gameManager.Object, keepPlace: true);
            Transform.LocalScale = Vector3.One;
        }
    }
}
