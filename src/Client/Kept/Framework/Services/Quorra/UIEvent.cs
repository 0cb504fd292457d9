using Sideline;

namespace Quorra;

/// <summary>Buttons and grids for scripts.</summary>
public static class UIEvent
{
    /// <summary>Has a script's function called with the object whenever its button is clicked.</summary>
    public static void AddClick(SceneObject? go, LuaFunction? func)
    {
        if (go != null && func is not null && go.Get<Button>() is { } button)
        {
            button.Clicked.Add(() => func.Call(go));
        }
    }

    /// <summary>Has a script's function called with the button whenever it is clicked.</summary>
    public static void AddClick(Button? button, LuaFunction? func)
    {
        if (button != null && func is not null)
        {
            button.Clicked.Add(() => func.Call(button));
        }
    }

    /// <summary>Ends everything that clicks on an object's button do.</summary>
    public static void ClearButtonClick(SceneObject? go)
    {
        if (go != null)
        {
            go.Get<Button>()?.Clicked.Clear();
        }
    }

    /// <summary>Makes a grid as wide as so many of its cells, and puts it back to where it belongs.</summary>
    public static void UIEventCallBack(SceneObject grid, int count)
    {
        if (grid.Get<Place>() is not { } place)
        {
            return;
        }

        float cell = grid.Children is [{ } first, ..] ? first.Get<Place>()?.Width?.Units ?? 0 : 0;
        (place.X, place.Y) = (default, default);
        (place.Width, place.Height) = (new Extent(0, (count * cell) + ((count - 1) * place.Gap)), new Extent(0, 0));
    }

    /// <summary>Shows that scripts reach the client.</summary>
    public static void DebugTest() => Log.Info("Debug.Log......");
}
