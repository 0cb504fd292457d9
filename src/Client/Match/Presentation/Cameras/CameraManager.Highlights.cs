using System.Collections;
using Sideline;

namespace Zanra;

/// <content>The cameras that film highlights: each clip begins with one and ends with another.</content>
public partial class CameraManager
{
    /// <summary>Holds the highlight cameras in groups.</summary>
    public SceneObject? highlightCameraRoot;

    /// <summary>Every highlight camera by the name of its object.</summary>
    public readonly Dictionary<string, Camera> highlightCamList = [];

    /// <summary>For each kind of clip, which of its pairs of cameras filmed the last one.</summary>
    public readonly Dictionary<string, int> highlightLastCamIndexList = [];

    /// <summary>The table's row for the clip that is running.</summary>
    public int highlightLastCamRowIndex;

    /// <summary>The other camera of the pair that films the present clip.</summary>
    public Camera? OtherHighlightCamera => HighlightCameraTable.Find_Index(highlightLastCamRowIndex) is { } pair
        ? GetHighlightCameraComponent(current?.Object.Name == pair.FirstCamera ? pair.SecondCamera : pair.FirstCamera)
        : null;

    /// <summary>Chooses the pair of cameras that films a clip, and shows the first.</summary>
    public void StartHighlightCamera(ReplayManager.HighlightData.Section section)
    {
        string key = HighlightKey(section);
        List<HighlightCameraTable.Row> pairs = HighlightCameraTable.FindAll_Type(key);
        if (pairs.Count == 0)
        {
            return;
        }

        effectCamera.OrNull()?.Object.Active = false;
        if (section.cameraIndex < 0)
        {
            section.cameraIndex = ChoosePair(key, pairs.Count);
        }

        // A stored replay may come from a time when the table was longer.
        HighlightCameraTable.Row pair = pairs[Math.Min(section.cameraIndex, pairs.Count - 1)];
        highlightLastCamRowIndex = pair.Index;
        ShowHighlightCamera(pair.FirstCamera);

        float lead = ReplayManager.Instance?.highlightConfig?.startOffset_secondCamTrans ?? 0;
        DelayedTransSecondHighlightCamera(MathF.Max(0, section.charState.time - section.startTime - lead));
    }

    /// <summary>The highlight camera of a name, if there is one.</summary>
    public Camera? GetHighlightCameraComponent(string? cameraName)
        => string.IsNullOrEmpty(cameraName) ? null : highlightCamList.GetValueOrDefault(cameraName);

    public void DelayedTransSecondHighlightCamera(float delay) => Run(ShowSecondHighlightCamera(delay));

    private static string HighlightKey(ReplayManager.HighlightData.Section section)
        => CharacterBehaviourEx.GetActionType(section.charState.behaviour) switch
        {
            CharacterState.ActionType.Dunk => "Dunk",
            CharacterState.ActionType.Jumpshot
                when section.type == ReplayManager.HighlightSectionType.Jumpshot2 => "2point",
            CharacterState.ActionType.Layup => "Layup",
            CharacterState.ActionType.Block => "Block",
            CharacterState.ActionType.Rebound => "Rebound",
            _ => "3point",
        };

    private void RegisterHighlightCameras()
    {
        if (highlightCameraRoot == null)
        {
            return;
        }

        foreach (SceneObject group in highlightCameraRoot.Children)
        {
            foreach (Camera camera in group.GetAllInChildren<Camera>(inactiveToo: true))
            {
                highlightCamList[camera.Object.Name] = camera;
            }
        }
    }

    /// <summary>Another pair than last time, as far as there are several.</summary>
    private int ChoosePair(string key, int count)
    {
        int chosen;
        if (!highlightLastCamIndexList.TryGetValue(key, out int last))
        {
            chosen = Chance.Show.Range(0, count);
        }
        else if (count < 3)
        {
            chosen = last + 1;
        }
        else
        {
            do
            {
                chosen = Chance.Show.Range(0, count);
            }
            while (chosen == last);
        }

        chosen = chosen < count ? chosen : 0;
        highlightLastCamIndexList[key] = chosen;
        return chosen;
    }

    private void ShowHighlightCamera(string? cameraName)
    {
        if (GetHighlightCameraComponent(cameraName) is { } camera)
        {
            SetCurrent(camera);
        }
    }

    private IEnumerator ShowSecondHighlightCamera(float delay)
    {
        yield return Wait.Seconds(delay);
        ShowHighlightCamera(HighlightCameraTable.Find_Index(highlightLastCamRowIndex)?.SecondCamera);
    }
}
