using System.Numerics;
using Sideline;
using ButtonType = CompositionTarget.ButtonType;

namespace Zanra;

/// <content>The layout that the player has saved.</content>
public partial class UIControl
{
    /// <summary>Where the design has the quick chat's button, from its anchor.</summary>
    public static Vector2? originLocalDelta;

    /// <summary>How far up the screen the quick chat's list stands in a saved layout.</summary>
    private const float ListHeight = 0.35f;

    /// <summary>The controls of the running match, or none.</summary>
    public static UIControl? instance => GameManager.Instance?.ui.OrNull()?.plays.controls;

    /// <summary>The button that opens a quick chat.</summary>
    public static Place? GetChatListTransform(UIChatListControl picker)
    {
        Place? button = picker.Find("ExpandButton")?.Get<Place>();
        originLocalDelta ??= button?.AnchoredPosition();
        return button;
    }

    /// <summary>The place of a kind of control; of the quick chat, the whole, its button and its list.</summary>
    public Place?[] GetButton(ButtonType type) => type switch
    {
        ButtonType.pass => PlaceOf(ControlID.Cross),
        ButtonType.shoot => PlaceOf(ControlID.Circle),
        ButtonType.postup => PlaceOf(ControlID.Triangle),
        ButtonType.dribble => PlaceOf(ControlID.Rectangle),
        ButtonType.vimor => PlaceOf(ControlID.Vimor),
        ButtonType.joyStick => PlaceOf(ControlID.Move),
        ButtonType.controlChange => PlaceOf(ControlID.ControlChange),
        ButtonType.chat when chatList.OrNull() is { } picker
            => [picker.Get<Place>(), GetChatListTransform(picker), picker.rectTransform],
        _ => [],
    };

    /// <summary>Moves and sizes the controls as the saved layout has them, if there is one.</summary>
    public void ApplyButtonTransform()
    {
        if (CompositionSystem.GetConfigData() is not { } layout)
        {
            return;
        }

        for (ButtonType type = 0; type < ButtonType.Count; type++)
        {
            bool isSaved = (int)type < layout.buttonType.Length;
            float scale = isSaved ? layout.buttonScale[(int)type] : 1;
            Vector2 position = isSaved ? layout.buttonPosition[(int)type] : default;
            Place?[] places = GetButton(type);
            if (places is [{ } control])
            {
                control.Resize(scale);
                if (isSaved && type != ButtonType.joyStick)
                {
                    control.MoveTo(position);
                }
            }
            else if (places is [{ } picker, { } button, _])
            {
                // The whole picker moves, by as much as its button has to.
                picker.MoveTo(isSaved ? position - originLocalDelta.GetValueOrDefault() : default);
                button.Resize(scale);
                PlaceList(places[2]);
            }
        }
    }

    protected override void OnStart() => ApplyButtonTransform();

    /// <summary>The button may be anywhere now, so the list no longer hangs below it.</summary>
    private static void PlaceList(Place? list)
    {
        if (list is not null)
        {
            (list.At, list.Pivot) = (new Anchor(0, 1), new Anchor(0, 0));
            (list.X, list.Y) = (default, new Extent(ListHeight, 0));
        }
    }

    private Place?[] PlaceOf(ControlID control) => [controls[(int)control].controlObject.OrNull()?.Get<Place>()];
}
