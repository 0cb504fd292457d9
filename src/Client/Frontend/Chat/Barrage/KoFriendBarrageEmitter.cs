using System.Numerics;
using Sideline;

/// <summary>A lane in which friends' words fly, one after the other.</summary>
public sealed class KoFriendBarrageEmitter : Component
{
    private const float Gap = 200;

    /// <summary>What it has let go last.</summary>
    private KoFriendBarrage? m_current_barrage;

    private KoFriendBarrageEmitter_Type emitter_state;

    /// <summary>What flies in a lane that is off stays where it is, unseen.</summary>
    public KoFriendBarrageEmitter_Type Emitter_state
    {
        get => emitter_state;
        set
        {
            emitter_state = value;
            Object.Active = value == KoFriendBarrageEmitter_Type.ON;
        }
    }

    /// <summary>Whether there is room behind the last words.</summary>
    public bool Enable_Emitter => m_current_barrage.OrNull() is not { } last
        || Transform.LocalPosition.X > last.Transform.LocalPosition.X + (last.txt_barrage.PreferredSize.X / 2) + Gap;

    public void Go(KoFriendBarrage item, string text)
    {
        m_current_barrage = item;
        SetText(item, text);
        item.Object.MoveUnder(Object);
        item.Transform.LocalScale = Vector3.One;
        item.ReSet();
        item.EnableTranslate = true;
    }

    public void SetText(KoFriendBarrage item, string text) => item.txt_barrage.Text = text;
}
