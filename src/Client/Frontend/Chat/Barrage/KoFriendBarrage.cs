using System.Numerics;
using Sideline;

/// <summary>A friend's words on their way across the lobby, from right to left.</summary>
public sealed class KoFriendBarrage : Component
{
    private const float OutOfSight = -2500;

    public Label txt_barrage = null!;

    /// <summary>Canvas units in a second.</summary>
    public float speed = 320;

    private bool m_Enable_Recovery;

    /// <summary>Whether it moves.</summary>
    public bool EnableTranslate { get; set; }

    /// <summary>Whether it is due back in the pool.</summary>
    public bool EnableRecovery
    {
        get
        {
            if (Transform.LocalPosition.X < OutOfSight)
            {
                (EnableTranslate, m_Enable_Recovery) = (false, true);
            }

            return m_Enable_Recovery;
        }
        set => m_Enable_Recovery = value;
    }

    /// <summary>Back to where its lane begins.</summary>
    public void ReSet()
    {
        Transform.LocalPosition = Vector3.Zero;
        EnableRecovery = false;
    }

    protected override void OnFrame()
    {
        if (EnableTranslate)
        {
            Transform.LocalPosition -= new Vector3(Time.Delta * speed, 0, 0);
        }

        if (EnableRecovery)
        {
            EnableRecovery = false;
            KoFriendBarrageEmitterMgr.TakeBack(this);
        }
    }
}
