namespace Sideline;

/// <summary>What lies at a place of a <see cref="LuaStack"/>.</summary>
public enum LuaType
{
    /// <summary>The place is beyond the top.</summary>
    None = -1,

    /// <summary>No value.</summary>
    Nil = 0,

    /// <summary>True or false.</summary>
    Boolean = 1,

    /// <summary>A bare address.</summary>
    LightUserdata = 2,

    /// <summary>A double.</summary>
    Number = 3,

    /// <summary>Bytes, as a rule UTF-8.</summary>
    String = 4,

    /// <summary>A table.</summary>
    Table = 5,

    /// <summary>A function of a script or of the program.</summary>
    Function = 6,

    /// <summary>A block of memory, such as the handle of one of the program's objects.</summary>
    Userdata = 7,

    /// <summary>A coroutine.</summary>
    Thread = 8,
}
