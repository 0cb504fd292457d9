namespace Zanra;

/// <summary>A skill that is no action but a lasting property of a character.</summary>
public abstract class PassiveBehaviour
{
    private SkillPassiveTable.Row? _data;

    public enum ID
    {
        None = 0,
        Mark = 1,
    }

    public abstract ID passiveID { get; }

    /// <summary>The passive skill's row of its table.</summary>
    public SkillPassiveTable.Row data => _data!;

    public float duration => data.duration;

    public virtual bool Initialize(SkillPassiveTable.Row data)
    {
        _data = data;
        return true;
    }
}
