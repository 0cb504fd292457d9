using Sideline;

namespace Zanra;

/// <summary>A player in one of the lists of both teams: his head, position and name.</summary>
public abstract partial class UIObserverEntry : Component
{
    public DrawingView? characterImage;
    public DrawingView? positionImage;

    /// <summary>Marks the player whom the spectator came to watch.</summary>
    public Widget? targetImage;

    /// <summary>Makes an entry for each player of a team out of a model, which is gone afterwards.</summary>
    public static void List<T>(int team, SceneObject? model, SceneObject parent, Dictionary<Character, T> entries)
        where T : UIObserverEntry
    {
        if (model.OrNull() is not { } original)
        {
            return;
        }

        foreach (Character character in Character.GetAllByTeam(team))
        {
            if (original.Copy(parent).Get<T>() is { } entry)
            {
                entry.Initialize(character);
                entries[character] = entry;
            }
        }

        original.DestroyNow();
    }

    public abstract void Initialize(Character character);

    public void SetTargetImage(Character character)
    {
        if (GameManager.Current.m_bMyObserverMode)
        {
            targetImage?.Object.Active = character == GameManager.Current.ui.observer?.mainObseverCharacter;
        }
    }

    protected void Introduce(Character character, Label? name)
    {
        PlayerIcons.ShowHead(characterImage, character);
        positionImage?.Drawing = PlayerIcons.PositionOf(character);
        name?.Text = Markup.Plain(character.nickName ?? "");
        SetTargetImage(character);
    }
}
