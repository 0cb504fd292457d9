using Sideline;

namespace Zanra;

/// <summary>Keyboard and pad as the user's player gets them: all let go while the options panel has them.</summary>
internal static class PlayKeys
{
    private static bool AreHis => GameManager.Instance?.ui.OrNull()?.inMatchOptionsCache.OrNull()?.Active != true;

    public static float Axis(string name) => AreHis ? Input.Axis(name) : 0;

    public static bool Button(string name) => AreHis && Input.Button(name);

    public static bool IsDown(Key key) => AreHis && Input.IsDown(key);
}
