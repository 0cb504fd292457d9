using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Draws the force with which a block, a steal or a chip-out knocks the ball away.</summary>
public sealed class PhysicsPreset : Singleton<PhysicsPreset>
{
    public const float MIN_POSITION_RANGE = -1;
    public const float MAX_POSITION_RANGE = 1;
    public const float MIN_MULTIPLIER_RANGE = -10;
    public const float MAX_MULTIPLIER_RANGE = 10;

    /// <summary>The presets, by the places of their rows in the table.</summary>
    public PhysicsPresetStruct[] physicsPreset = [];

    /// <summary>For each action that has asked, what its variants draw from.</summary>
    public readonly Dictionary<ID, TypeBinder[]> typeBinderDictionary = [];

    /// <summary>A box that a force is drawn from: to the right, up and forward.</summary>
    public struct PhysicsPresetStruct(PhysicsPresetTable.Row row)
    {
        public float minX = row.minX;
        public float maxX = row.maxX;
        public float minY = row.minY;
        public float maxY = row.maxY;
        public float minZ = row.minZ;
        public float maxZ = row.maxZ;
        public float multiplier = row.multiplier;

        /// <summary>Whoever gets the ball has a rebound.</summary>
        public bool canRebound = row.canRebound;

        public bool useBallAnimation = row.useBallAnimation;
        public string ballAnimationName = row.ballAnimationName;

        /// <summary>The drawn vector is neither turned with the player nor brought to length 1.</summary>
        public bool isWorldSpace = row.isWorldSpace;
    }

    /// <summary>A place in <see cref="physicsPreset"/> and its weight.</summary>
    public record struct PercentGroup(int physicsPrestIndex, float probability);

    /// <summary>The presets of one variant of an action.</summary>
    public record struct TypeBinder(int type, PercentGroup[] percentGroup);

    /// <summary>Reads the presets again, and the first time those that an action draws from.</summary>
    public void Initialize(ID characterBehaviourID)
    {
        physicsPreset = new PhysicsPresetStruct[PhysicsPresetTable.NumRows()];
        for (int i = 0; i < physicsPreset.Length; i++)
        {
            physicsPreset[i] = PhysicsPresetTable.GetAt(i) is { } row ? new PhysicsPresetStruct(row) : default;
        }

        if (!typeBinderDictionary.ContainsKey(characterBehaviourID)
            && PhysicsPresetBinderTable.FindAll_CharacterBehaviour(characterBehaviourID.ToString())
                is { Count: > 0 } rows)
        {
            typeBinderDictionary[characterBehaviourID] =
            [
                .. rows.GroupBy(
                    row => row.Type,
                    row => new PercentGroup(row.PhysicsPreset, row.Probability),
                    (type, presets) => new TypeBinder(type, [.. presets])),
            ];
        }
    }

    /// <summary>Draws a preset for a variant of an action, and tells its place; none and -1 mean no force.</summary>
    public PhysicsPresetStruct? SelectPreset(ID characterBehaviourID, int type, out int selectedIndex)
    {
        int drawn = typeBinderDictionary.TryGetValue(characterBehaviourID, out TypeBinder[]? binders)
            ? Draw(FindBinder(binders, type).percentGroup)
            : -1;
        int shown = DemonstratedIndex();
        selectedIndex = IsPreset(shown) ? shown : IsPreset(drawn) ? drawn : -1;
        return selectedIndex < 0 ? null : physicsPreset[selectedIndex];
    }

    /// <summary>Draws a preset for a variant of an action; none means that the ball gets no force.</summary>
    public PhysicsPresetStruct? SelectPreset(ID characterBehaviourID, int type)
        => SelectPreset(characterBehaviourID, type, out _);

    /// <summary>Draws a force from a preset, for a player who faces a way in degrees.</summary>
    public Vector3 GetForceToAdd(PhysicsPresetStruct physhicsPresetStruct, float yaw)
    {
        PhysicsPresetStruct box = physhicsPresetStruct;
        Vector3 drawn = new(
            Chance.Play.Range(box.minX, box.maxX),
            Chance.Play.Range(box.minY, box.maxY),
            Chance.Play.Range(box.minZ, box.maxZ));
        return (box.isWorldSpace ? drawn : VectorEx.Normalize(VectorEx.LocalToWorldVector(yaw, drawn)))
            * box.multiplier;
    }

    private static TypeBinder FindBinder(TypeBinder[] binders, int type)
    {
        int index = Array.FindIndex(binders, binder => binder.type == type);
        if (index < 0)
        {
            TypeDebug.err(
                TypeDebug.LogType.Probability,
                $"No physics preset is bound to type {type}: check the preset settings of the character's template.");
        }

        return binders[Math.Max(index, 0)];
    }

    private static int Draw(PercentGroup[] candidates)
    {
        float sum = candidates.Sum(candidate => candidate.probability);
        if (sum <= 0)
        {
            return -1;
        }

        int index = RandomEx.Range([.. candidates.Select(candidate => candidate.probability / sum * 100)]);
        return index < candidates.Length ? candidates[index].physicsPrestIndex : -1;
    }

    /// <summary>A demonstration must play as it was recorded, so its preset is fixed; -1 outside one.</summary>
    private static int DemonstratedIndex()
        => GameModeHelper.isTraining && TrainingManager.Instance is { } training
            && training.GetRecorderMode() is Recorder.Mode.Record or Recorder.Mode.Play
                ? SkillTrainingTable.Find_charBehavID((int)training.currentBehaviour)?.physicsPresetID ?? -1
                : -1;

    private bool IsPreset(int index) => index >= 0 && index < physicsPreset.Length;
}
