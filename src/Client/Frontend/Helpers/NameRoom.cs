using Sideline;

/// <summary>
/// Says in a name's field how many letters it has of those that fit. One too many is taken back; so that nobody pays
/// for half a name, whoever has typed one is asked before the name counts.
/// </summary>
public sealed class NameRoom : Component
{
    /// <summary>Chinese letters count twice.</summary>
    private const int LongestName = 12;

    public Label Count = null!;

    private bool _isCut;

    /// <summary>Takes what the player has made of a name, or goes back to the last one that was short enough.</summary>
    /// <param name="field">Where he writes.</param>
    /// <param name="text">What he has made of it.</param>
    /// <param name="accepted">The last name that was short enough.</param>
    /// <param name="longest">How long a name may be.</param>
    /// <param name="measure">How long one is; where there is none, as <see cref="CommonFunc.CheckStringLength"/> says.</param>
    internal static void Keep(
        InputField field,
        string text,
        ref string accepted,
        float longest = LongestName,
        Func<string, float>? measure = null)
    {
        measure ??= static name => CommonFunc.CheckStringLength(name);
        bool isCut = measure(text) > longest;
        accepted = isCut ? accepted : text;
        field.Text = accepted;
        if (field.Object.Get<NameRoom>() is { } room)
        {
            // A Chinese letter takes more room than a small one: as many more fit as are like the last.
            float free = isCut || accepted.Length == 0 ? 0 : (longest - measure(accepted)) / measure(accepted[^1..]);
            room.Show(accepted.Length, (int)free, isCut);
        }
    }

    /// <summary>Whether a letter was taken back since the player has last looked at the name. Now he has.</summary>
    internal static bool WasCut(InputField field)
    {
        NameRoom? room = field.Object.Get<NameRoom>();
        bool wasCut = room is { _isCut: true };
        room?._isCut = false;
        return wasCut;
    }

    /// <summary>Goes on with the name in a field; if it is only half of what was typed, the player is asked first.</summary>
    internal static void Confirm(InputField field, Action goOn)
    {
        if (WasCut(field))
        {
            string question = string.Format(Localization.Localize("NAME_CUT"), Markup.Plain(field.Text.Trim()));
            KoPOPWindowUI.instance.ShowOkCancel(question, null, "", "", goOn);
        }
        else
        {
            goOn();
        }
    }

    private void Show(int length, int free, bool isCut)
    {
        _isCut = isCut;
        Count.Text = length == 0 ? "" : $"{length}/{length + free}";
        Count.Fill = isCut ? "brick" : "dusk";
    }
}
