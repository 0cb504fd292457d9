using System.Numerics;
using Sideline;
using Zanra;

/// <summary>Something that a player wears on a bone, and that shows off when he shoots.</summary>
public sealed partial class AccessoryItem : Component
{
    /// <summary>From the axes of an accessory to those of a bone, in degrees.</summary>
    private static readonly Vector3 s_boneTurn = new(270, 90, 0);

    /// <summary>Metres from the bone.</summary>
    public Vector3 m_positionOffset;

    /// <summary>In degrees.</summary>
    public Vector3 m_rotationOffset;

    public float m_scaleOffset = 1;

    private Animator? _animator;
    private ParticleSystem? _particleSystem;

    /// <summary>Hangs a new accessory on a character's model; none if its row, template or bone is missing.</summary>
    public static AccessoryItem? PutOn(SceneObject model, int accessoryID, int characterID)
    {
        if (AccessoryItemModelDataTable.Find_id(accessoryID) is not { } row
            || AssetBundleLoader.LoadPrefab(row.prefabname) is not { } template
            || model.FindBelow(row.bonename) is not { } bone)
        {
            return null;
        }

        AccessoryItem accessory = template.Copy(bone).Add<AccessoryItem>();
        accessory.Initialize(accessoryID, characterID);
        accessory.Attach(bone.Transform);
        return accessory;
    }

    /// <summary>Takes the place on the bone that suits a character; it is the same for all that he wears.</summary>
    public void Initialize(int accessoryID, int characterID)
    {
        if ((AccessoryItemOffsetDataTable.Find_characterID(characterID)
            ?? AccessoryItemOffsetDataTable.Find_characterID(0)) is { } row)
        {
            m_positionOffset = new Vector3(row.offsetPositionX, row.offsetPositionY, row.offsetPositionZ);
            m_rotationOffset = new Vector3(row.offsetRotationX, row.offsetRotationY, row.offsetRotationZ);
            m_scaleOffset = row.offsetScale;
        }
    }

    public void Attach(Transform bone)
    {
        Object.MoveUnder(bone.Object);
        Transform.LocalPosition = m_positionOffset;
        Transform.LocalRotation = Angles.ToRotation(s_boneTurn) * Angles.ToRotation(m_rotationOffset);
        Transform.LocalScale = new Vector3(m_scaleOffset);
    }

    public void OnCharacterStatChanged(CharacterState state)
    {
        if (_animator is null || !Object.ActiveInScene || !CharacterBehaviourEx.IsShootAction(state.behaviour))
        {
            return;
        }

        _animator.Play("ShootAction");
        if (GameEffect.ShowsDecoration)
        {
            _particleSystem?.Clear();
            _particleSystem?.Play();
        }
    }

    protected override void OnCreated()
    {
        _animator = Get<Animator>();
        _particleSystem = Object.GetInChildren<ParticleSystem>();
    }
}
