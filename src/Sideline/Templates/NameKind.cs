namespace Sideline;

/// <summary>What a text in a template can be the name of.</summary>
public enum NameKind
{
    /// <summary>One colour: "sun", "sun@40" or "#ffcb3a".</summary>
    Colour,

    /// <summary>One colour, or two as in "sun/amber" and "dusk&gt;night".</summary>
    Fill,

    /// <summary>A "font" entry of the style sheet.</summary>
    Font,

    /// <summary>A "text" entry of the style sheet.</summary>
    TextStyle,

    /// <summary>A "panel" entry of the style sheet.</summary>
    PanelStyle,

    /// <summary>An icon or sign of the icon set.</summary>
    Icon,

    /// <summary>A painted mark, such as "roller".</summary>
    Stencil,

    /// <summary>A row of the game's text tables.</summary>
    TextKey,

    /// <summary>A module of the game's scripts, such as "Screens/Title".</summary>
    Script,

    /// <summary>A button of the controls' map, such as "Options".</summary>
    Button,

    /// <summary>A sound of the lobby, such as "tap_1".</summary>
    Sound,

    /// <summary>A sound of a match, such as "rimhit".</summary>
    Effect,

    /// <summary>A sound of the crowd, or music outside the play, such as "CrowdGoal".</summary>
    Extra,

    /// <summary>A line of the announcer, such as "Jumpball".</summary>
    Call,
}
