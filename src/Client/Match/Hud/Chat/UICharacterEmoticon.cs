using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>One emoticon: it arrives, follows a player's head and leaves.</summary>
public sealed partial class UICharacterEmoticon : Component
{
    public const string END_TRIGGER = "End";

    /// <summary>How far from the head it floats, in metres.</summary>
    public Vector3 offset;

    public DrawingView Emoticon = null!;
    public Animator animator = null!;

    /// <summary>Seconds until it is gone; from its showing on, until it begins to leave.</summary>
    public float duration;

    public string defaultTrigger = "Emoticon";

    /// <summary>Seconds that it takes to leave.</summary>
    public float defaultLength = 0.3f;

    /// <summary>The pictures that arrive in a way of their own.</summary>
    public TriggerGroup[] triggerGroups = [];

    private Character? character;
    private double startTime;

    /// <summary>It has begun to leave.</summary>
    private bool isOn;

    public string currentKey { get; private set; } = "";

    public void SetCharacter(Character character, string name, int size)
    {
        this.character = character;
        currentKey = name;
        Emoticon.Drawing = UIEmoticon.PictureOf(name);
        PlaceRect.Of(Emoticon.Object).Size = new Vector2(size);
    }

    protected override void OnEnabled()
    {
        ClipGroup? own = Array.Find(triggerGroups, group => group.clipName == currentKey)?.clipGroup;
        duration -= own?.length ?? defaultLength;
        (startTime, isOn) = (Time.Played, false);
        animator.SetTrigger(own?.trigger ?? defaultTrigger);
    }

    protected override void OnFrame()
    {
        if (!isOn && Time.Played > startTime + duration)
        {
            animator.SetTrigger(END_TRIGGER);
            isOn = true;
        }
    }

    // In every frame rather than every physics step, which would make it shake over a running player.
    protected override void OnLateFrame()
    {
        if (character.OrNull() is { } player)
        {
            Transform.Position = player.headBone.Position + offset;
        }
        else
        {
            Object.Active = false;
        }
    }

    [TemplateRecord]
    public sealed class TriggerGroup
    {
        /// <summary>The picture's name.</summary>
        public string clipName = "";

        public ClipGroup clipGroup = new();
    }

    /// <summary>The trigger with which a picture arrives, and the seconds that it takes to leave.</summary>
    [TemplateRecord]
    public sealed class ClipGroup
    {
        public string trigger = "";
        public float length;
    }
}
