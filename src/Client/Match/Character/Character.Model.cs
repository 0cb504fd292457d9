using Sideline;

namespace Zanra;

/// <content>The player's body.</content>
public sealed partial class Character
{
    public SceneObject? model;
    public readonly List<AccessoryItem> m_accessoryItemList = [];

    /// <summary>Objects by which scripts find what a player wears.</summary>
    public readonly Dictionary<int, SceneObject> Acc_obj = [];

    public float m_fCharacterScale = 1f;

    public UICharacter? ui;
    public UIObject? uiObject;

    private UICharacterMark? _mark;

    /// <summary>The sign under his feet.</summary>
    public UICharacterMark mark => _mark!;

    public SkillIndicator? skillIndicator { get; set; }

    public MotionGhost? motionGhost { get; set; }

    public AboutVFXGhostTrail? aboutVFXGhostTrail { get; set; }

    public static void ApplyModelToCharacter(Character character, int modelId, uint[]? accessories = null)
        => throw new NotImplementedException();

    public static void ResetModelToCharacter(Character character, int modelId) => throw new NotImplementedException();

    public SceneObject? GetAccObject(int index) => Acc_obj.GetValueOrDefault(index);

    public bool InstantiateCharacterMark() => (_mark = Get<UICharacterMark>()) != null;

    public void InitializeFX(int id) => throw new NotImplementedException();

    public void FlashEffect(float duration) => throw new NotImplementedException();

    public void EnableMotionGhost(CharacterBehaviour.ID id) => throw new NotImplementedException();

    public void DisableMotionGhost() => throw new NotImplementedException();

    public void OriginEnableMotionGhost() => throw new NotImplementedException();

    public void OriginDisableMotionGhost() => throw new NotImplementedException();

    public void HideAccessories(bool hide) => throw new NotImplementedException();

    public static void SetVisible(bool visible) => throw new NotImplementedException();

    public static void ClearSounds() => throw new NotImplementedException();

    public void ChangeStat(Mento_ChangeStat message) => throw new NotImplementedException();

    public void ChangeHelper(Debug_MentoPacket message) => throw new NotImplementedException();
}
