using System.Text.RegularExpressions;
using Sideline;
using Zanra;

/// <summary>All that a client shows, holds and lets its user press at this moment, a line each.</summary>
internal static partial class Belongings
{
    public static string[] Read()
    {
        List<string> lines = [];
        foreach (Scene scene in (HashSet<Scene>)[Scene.Active, Stage.Current.Object.Scene!])
        {
            foreach (SceneObject root in scene.Roots)
            {
                Look(root, root.Name, lines);
            }
        }

        foreach (Character player in Character.GetAll())
        {
            CharacterInput input = player.input;
            bool isUsers = player == Character.user;
            lines.Add($"{player.charID} does {player.state.behaviour}, holds "
                + $"{(input.circle, input.cross, input.rectangle, input.triangle, input.vimor, input.controlChange)}, may "
                + (input.circleEnable, input.crossEnable, input.rectangleEnable, input.triangleEnable, input.vimorEnable,
                    input.moveEnable, isUsers && input.controlChangeEnable));
        }

        lines.Add($"camera at rest {ArcadeTargetInfo.cameraMovement?.IsDefault}, change locked {CharacterManager.Current.m_bLockControlChange}");
        return [.. lines];
    }

    private static void Look(SceneObject thing, string path, List<string> lines)
    {
        if (!thing.ActiveInScene || thing.Get<Place>() is { Opacity: 0 }
            || thing.Get<UIPlayHelper>() is not null || thing.Get<CrowdedNames>() is not null)
        {
            return;
        }

        string look = "";
        foreach (Component part in thing.Components)
        {
            look += part switch
            {
                Label label => $" \"{label.Text}\" {label.Alpha:0.0}",
                DrawingView view => $" {view.Drawing?.Name} {view.Alpha:0.0}",
                Touchable touchable => $" {touchable.Interactable}",
                FloorRing { Enabled: true } ring => $" ring {ring.Color}",
                Place { Opacity: < 1 } place => $" faded {place.Opacity:0.0}",
                FloorPatch { Enabled: true } patch => $" patch {patch.Color}",
                _ => "",
            };
        }

        lines.Add(path + look);
        Dictionary<string, int> names = [];
        foreach (SceneObject child in thing.Children)
        {
            string name = Driver().Replace(child.Name, "Player_");
            int count = names[name] = names.GetValueOrDefault(name) + 1;
            Look(child, $"{path}/{name}{(count > 1 ? $"#{count}" : "")}", lines);
        }
    }

    [GeneratedRegex("^(User|AI)_")]
    private static partial Regex Driver();
}
