using System.Numerics;
using Sideline;

/// <content>Objects of a screen.</content>
public static partial class CommonFunc
{
    public static Action<int>? finishWebViewCallBack;
    public static int webViewDay;

    /// <summary>Keeps who wants to know of a web page's end. No page is opened.</summary>
    public static void SendWebViewUrl(string url, int day, Action<int>? callAfter)
    {
        finishWebViewCallBack = callAfter;
        webViewDay = day;
    }

    /// <summary>The name of an honour title; empty for none.</summary>
    public static string SetUserGTitle(int id) => id < 1 ? "" : Localization.Localize($"GTitleName{id}");

    /// <summary>Puts an object and everything below it on a layer.</summary>
    public static void SetLayer(SceneObject obj, Layer layer)
    {
        obj.Layer = layer;
        foreach (SceneObject child in obj.Children)
        {
            SetLayer(child, layer);
        }
    }

    /// <summary>The first object of a name among an object and what is active below it.</summary>
    public static SceneObject? FindChildByName(SceneObject obj, string name)
        => obj.GetAllInChildren<Transform>().Find(candidate => candidate.Object.Name == name)?.Object;

    /// <summary>The first object of a name here or below, active or not.</summary>
    public static SceneObject? FindChild(string? name, SceneObject? parent)
        => string.IsNullOrEmpty(name) || parent == null ? null
        : parent.Name == name ? parent
        : parent.FindBelow(name);

    /// <summary>The first component of a type below an object, but not on it.</summary>
    public static T? FindChildComponent<T>(SceneObject obj)
        where T : class
    {
        foreach (SceneObject child in obj.Children)
        {
            if ((child.Get<T>() ?? FindChildComponent<T>(child)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Two numbers as one.</summary>
    public static Vector2 NewVector2(float x, float y) => new(x, y);

    /// <summary>Whether the game runs inside a tool.</summary>
    public static bool CheckIfEngineEditor() => false;

    /// <summary>Shows a text that floats over the lobby for a moment.</summary>
    public static void ShowFloatEffect(string content)
    {
        if (KoGameMainUIStart.Instance != null && KoGameMainUIStart.Instance.EffectPool != null)
        {
            KoGameMainUIStart.Instance.EffectPool.OnClickShowFloatingEffect(content, 0.5f, 1);
        }
    }

    /// <summary>Whether somebody may be called so: nothing banned, and no quotation marks. Otherwise the player is told.</summary>
    public static bool CheckGreenWord(string words)
        => Approve(ShieldMessageManager.Instance.SetPass(words, isName: true) && !InvalidInputJson(words));

    /// <summary>Whether others may read what the player has written. Otherwise he is told.</summary>
    public static bool CheckMessage(string words) => Approve(ShieldMessageManager.Instance.SetPass(words));

    private static bool Approve(bool isFine)
    {
        if (!isFine)
        {
            ShowFloatEffect(Localization.Localize("checkillChar"));
        }

        return isFine;
    }
}
