using Sideline;

namespace Zanra;

/// <content>The animations that an action chooses from.</content>
public abstract partial class CharacterBehaviour
{
    private AnimationInventory? _animationInventory;

    /// <summary>
    /// What the action plays. An override answers a static record: it is read without a character, too.
    /// </summary>
    public virtual ActionClips clips => ActionClips.None;

    /// <summary>
    /// The animations that the action chooses from; empty for an action that plays its clips by name.
    /// </summary>
    public AnimationInventory animationInventory
        => _animationInventory ??= new AnimationInventory { character = character };

    /// <summary>The inventory has been filled.</summary>
    protected bool hasInventory { get; private set; }

    /// <summary>Whether the action plays a clip with this character: one of its own, or one of a style of his.</summary>
    public bool Plays(string clip)
    {
        foreach (ActionClip declared in clips.ByName)
        {
            if (declared.Name == clip)
            {
                return true;
            }
        }

        return hasInventory && animationInventory.Has(clip);
    }

    /// <summary>Fills the inventory with the declared items; an action that declares none gets the chip-out.</summary>
    /// <param name="reset">Fill it anew if it is filled already.</param>
    public virtual void SetAnimationInventory(bool reset = false)
    {
        if (clips.Items.Length == 0)
        {
            FillInventory(new ActionClips { Items = ["chipout"] });
        }
        else if (reset || !hasInventory)
        {
            FillInventory(clips);
        }
    }

    public void ResetSetAnimationInventory()
    {
        if (hasInventory)
        {
            animationInventory.Clear();
            SetAnimationInventory(true);
        }
    }

    /// <summary>Begins the inventory anew: first the clips of the character's styles, then the given ones.</summary>
    protected void FillInventory(ActionClips declared)
    {
        AnimationInventory inventory = animationInventory;
        inventory.Reset();
        inventory.Initialize(character, charBehavID, declared.Style);
        hasInventory = true;
        foreach (ActionClip item in declared.Items)
        {
            if (item.IsFor?.Invoke(character) == false)
            {
                continue;
            }

            string category = item.Category ?? charBehavID.ToString();
            uint clipLevel = item.HasLevel2 && level >= Define.SKILL_LEVEL ? 2u : 1u;
            inventory.AddItemToInventory(category, item.Name, level: clipLevel);
            if (!inventory.Contains(category.ToLowerInvariant()))
            {
                Log.WarnOnce($"{charBehavID} lacks its clip \"{item.Name}\": is it in the table of clips to load?");
            }
        }
    }
}
