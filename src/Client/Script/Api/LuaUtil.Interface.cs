using System.Collections;
using System.Numerics;
using Quorra;
using Sideline;

/// <content>Boxes, lists, texts, pictures and tweens.</content>
public static partial class LuaUtil
{
    private const float TipSeconds = 0.5f;

    /// <summary>The window, in pixels.</summary>
    public static Box RectScreen => new(0, 0, Engine.Current.ScreenSize.X, Engine.Current.ScreenSize.Y);

    public static void ShowPopWinOK(string message, Action? ok = null)
        => KoPOPWindowUI.instance.ShowOk(message, null, "", ok);

    /// <summary>A box that is open already stays as it is, but for its title.</summary>
    public static void ShowWinOK(string message, string title, Action? ok = null)
    {
        ShowPopWinOK(message, ok);
        KoPOPWindowUI.instance.titleText.Text = title;
    }

    public static void ShowPopWinOKCancel(string message, Action? ok, Action? cancel)
        => KoPOPWindowUI.instance.ShowOkCancel(message, null, "", "", ok, cancel);

    public static void ShowOKCancel(string message, Action? ok) => ShowPopWinOKCancel(message, ok, null);

    /// <summary>Says that the cash is not enough, and offers the shop.</summary>
    public static void ShowPopWinOpenShop()
        => ShowPopWinOpenShop(Localization.Localize("TipInfo40"), Localization.Localize("ClubTip13"));

    public static void ShowPopWinOpenShop(string title, string message) => KoPOPWINMgr.ShowPOPWin(
        new PopBackpackWinWContext(PopBackpackWin.PopBackpackWinType.hint, message, title, OpenRecharge, null));

    /// <summary>Asks whether the player wants to pay so much.</summary>
    public static void ShowPopUI(
        string message, int cost, UIPopWindow.MetalType kind, string? okLabel, Action? ok, Action? cancel)
        => UIPopWindow.Instance.ShowOKCancel(message, cost, kind, okLabel, ok, cancel);

    public static void ScrollAreaInitData(ScrollableAreaController list, IList data)
        => ScrollAreaInitDataPro(list, data, null, null, null);

    public static void ScrollAreaInitData(ScrollableAreaController list, ArrayList data, Action? after)
        => ScrollAreaInitDataPro(list, data, after, null, null);

    public static void ScrollAreaInitData(ScrollableAreaController list, ArrayList data, Action? after, InitStyle style)
        => list.InitializeWithDataType(data, style, after, null, null, []);

    /// <summary>Fills a list whose cells all get one further value.</summary>
    public static void ScrollAreaInitData(ScrollableAreaController list, IList data, object? extra)
        => list.InitializeWithData(data, null, null, null, [extra]);

    public static void ScrollAreaInitDataPro(
        ScrollableAreaController list, IList data, Action? after, Action? before, Action? endDrag)
        => list.InitializeWithData(data, after, before, endDrag, []);

    /// <summary>Shows a floating tip in the lobby; elsewhere nothing.</summary>
    public static void ShowTipFloat(string text, float seconds = TipSeconds)
        => KoGameMainUIStart.Instance?.EffectPool.OrNull()?.OnClickShowFloatingEffect(text, seconds, 1, false);

    public static void CleanText(Label label) => label.Text = "";

    public static void SetTextEmpty(Label label) => CleanText(label);

    public static void CleanInputField(InputField field) => field.Text = "";

    public static void SetInputTextEmpty(InputField field) => CleanInputField(field);

    /// <summary>Makes this the one listener that code has given to the field's changes.</summary>
    public static void InputAddListener(InputField field, Action<string> listener)
    {
        field.Changed.RemoveListeners();
        field.Changed.Add(listener);
    }

    /// <summary>Has a function called with the script's table and the text whenever editing ends.</summary>
    public static void RegisterInputFieldEvent_OnTextEnd(LuaTarget target, SceneObject control, LuaFunction function)
    {
        target.RegisterClick(control, function);
        control.Get<InputField>()?.Submitted.Add(text => function.Call(target.luaTable, text));
    }

    public static void ActivateInputField(InputField field) => Engine.Current.Focus.Give(field.Touch);

    public static void OpenKeyboard() => DeviceObject.Activity.Call("showSoftInput", "");

    /// <summary>Makes this the one listener that code has given to a signal.</summary>
    public static void EngineEventAddListener(Signal? signal, Action listener)
    {
        signal?.RemoveListeners();
        signal?.Add(listener);
    }

    public static void SetButtonListener(Button? button, Action listener)
        => EngineEventAddListener(button.OrNull()?.Clicked, listener);

    public static void SetLayoutElementComponentMinWidth(SceneObject? obj, float width)
        => obj.OrNull()?.Get<Place>()?.MinWidth = width;

    public static List<Drawing>? GetSpriteList(string path) => ResourceManager.Instance.LoadAllAsset<Drawing>(path);

    /// <summary>
    /// Calls a function with the first picture at a path once it is there, and never when there is none.
    /// </summary>
    public static void LoadSprite(string path, LuaFunction function)
        => ResourceManager.Instance.LoadSprite(path, drawings =>
    {
        if (drawings is [{ } first, ..])
        {
            function.Call(first);
        }
    });

    public static void LoadShareImage(string url, string json, LuaFunction function)
        => GameManager.Instance?.LoadShareImage(url, json, picture => function.Call(picture));

    public static void AssetBundleLoadPrefab(string path, Action<object[]>? loaded, bool unloadsBundle)
        => AssetBundleLoader.LoadPrefab(path, templates => loaded?.Invoke([.. templates]), null, unloadsBundle);

    /// <summary>Shows a picture in its own colours again.</summary>
    public static void SetMaterialEmtpry(Widget image) => image.IsGrey = false;

    public static void SetSortingObjectSortIndex(Transform? transform, int index)
        => transform.OrNull()?.Object.GetAllInChildren<FxSortingObject>(inactiveToo: true)
            .Find(sorting => sorting.Object != transform?.Object)?.sortIndex = index;

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public static Vector3[] GetWorldCorners(Component placed) => InSpace(PlaceRect.Of(placed.Object).WorldCorners);

    /// <inheritdoc cref="GetWorldCorners"/>
    public static Vector3[] GetLocalCorners(Component placed) => InSpace(PlaceRect.Of(placed.Object).LocalCorners);

    public static Color GetColor(float red, float green, float blue, float alpha) => new(red, green, blue, alpha);

    public static void SetOutLineColor(Label label, Color color) => label.OutlineTint = color;

    public static void TweenColorFrom(
        object target, float seconds, string property, float red, float green, float blue, float alpha, int ease,
        Action? done = null)
        => CommonFunc.TweenFrom(target, seconds, property, GetColor(red, green, blue, alpha), ease, done);

    public static void TweenColorTo(
        object target, float seconds, string property, float red, float green, float blue, float alpha, int ease,
        Action? done = null)
        => CommonFunc.TweenTo(target, seconds, property, GetColor(red, green, blue, alpha), ease, done);

    /// <summary>Clears the lobby before its scene is left.</summary>
    public static void ClearUIContext()
    {
        UIContextMgr.Clear();
        LoadingUI.Instance?.DestroySelf();
        GetPoolManager()?.Clear();
        Account.ClearFriendRecentlyMsg();
        KoPOPWINMgr.Clear();
        CharacterView.ClearAll();
    }

    private static Vector3[] InSpace(Vector2[] corners) => Array.ConvertAll(corners, corner => new Vector3(corner, 0));

    private static void OpenRecharge()
    {
        Utile.OpenShop(Ko_GameShop.ShopTab.Recharge, 1);
        KoPOPWINMgr.HideAllWin();
    }
}
