/// <summary>What a window that is shown by its class lays over those below it. It is only kept.</summary>
public enum WindowCollider
{
    None = 0,
    Normal = 1,
    WithBg = 2,
}
