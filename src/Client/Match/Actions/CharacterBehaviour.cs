using System.ComponentModel;
using System.Numerics;
using Sideline;
using Component = Sideline.Component;

namespace Zanra;

/// <summary>
/// One thing that a character can do: holding the ball, shooting, falling down, every special move. A character carries
/// one component for each of its actions on its <c>fsm</c> object. Exactly one of them is current: only that one is
/// enabled, and it is told of input, contacts, animation events and the match.
/// </summary>
[StepOrder(MatchStep.Actions)]
public abstract partial class CharacterBehaviour : Component, IExtensible, INotifyPropertyChanged
{
    /// <summary>A goal celebration waits for the end of this action's animation. Every start forgets it.</summary>
    public bool bPlayCeremonyOnAnimEnd;

    /// <summary>Where on the court the action may be used.</summary>
    public AreaPresetStruct areaPresetStruct;

    /// <summary>The running routine that shows <see cref="eventMaterial"/>.</summary>
    public Routine? materialCoroutine;

    /// <summary>The shot that has been asked for and not yet been sent.</summary>
    public Routine? sendShootRequestCoroutine;

    /// <summary>The material that the action shows on its character for a moment.</summary>
    public Material? eventMaterial;

    /// <summary>
    /// Have the root-motion scale computed again at every change of state, also for characters simulated here.
    /// </summary>
    public bool recalculateScale;

    /// <summary>Told the next action when the character leaves this one.</summary>
    public OnExitDelegate? onExitDelegate;

    private static Dictionary<string, ID>? _name2ID;

    private Character? _character;
    private FSMCollider? _fsmCollider;
    private ExtensionStore? extensionObject;

    public delegate void OnExitDelegate(ID nextBehaviour);

    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>Action IDs by name, as written and in lower case.</summary>
    public static Dictionary<string, ID> name2ID => _name2ID ??= NameActions();

    public abstract ID charBehavID { get; }

    public uint level { get; set; } = 1;

    public FSMCollider? fsmCollider => _fsmCollider;

    public Character character => _character ??= Object.Parent?.Get<Character>()!;

    public uint charID => character.charID;

    /// <summary>This client simulates the character.</summary>
    public bool server => character.server;

    public CharacterState state => character.state;

    public CharacterState prevState => character.prevState;

    public CharacterAnimator animator => character.animator;

    public CharacterPosition positioner => character.positioner;

    public CharacterSkill skill => character.skill;

    public CharacterStatistic stat => character.stat;

    public CharacterTable.Row table => character.table!;

    public CharSetTable.Row charSet => character.charSet!;

    public Vector3 position => character.position;

    public Vector3 moveInput => character.input.move;

    public bool circleInput => character.input.circle;

    public bool crossInput => character.input.cross;

    public bool rectangleInput => character.input.rectangle;

    public bool triangleInput => character.input.triangle;

    public bool vimorInput => character.input.vimor;

    /// <summary>The record of the clip that the character's state names.</summary>
    public CharacterAnimation? currentAnimation => CharacterAnimation.Find(table.bodyShape, state.charanim);

    public Ball ball => Ball.Current;

    public Transform rim => Stage.Current.rim;

    public GameManager gameManager => GameManager.Current;

    public float distanceBetweenCharacterAndRim => VectorEx.DistanceYZero(position, rim.Position);

    public virtual string? animatorStateName => null;

    public virtual ExtensionStore? GetExtensionObject(bool createIfMissing)
    {
        if (createIfMissing)
        {
            extensionObject ??= new ExtensionStore();
        }

        return extensionObject;
    }

    public virtual void OnPropertyChanged(string propertyName)
        => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));

    private static Dictionary<string, ID> NameActions()
    {
        Dictionary<string, ID> names = [];
        foreach (ID id in Enum.GetValues<ID>())
        {
            string name = id.ToString();
            names[name] = id;
            names[name.ToLowerInvariant()] = id;
        }

        return names;
    }
}
