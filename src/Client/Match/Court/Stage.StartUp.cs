/*
 * Readies the court in a routine that OnStart launches, since the setup needs a GameManager and
 * may have to wait frames for one. The match scene is added only if no manager exists yet. Once
 * there is one, effects, net, cameras, stage data, zones and colliders are set up in one go
 * without further waiting. Disabling the court stops its routines.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>How a court gets ready.</content>
public sealed partial class Stage
{
    /// <summary>What goes with every court: the match itself.</summary>
    private const string MatchScene = "assets/zanragame/scenes/game.scene";

    /// <summary>Marks the way while the ball has to be cleared.</summary>
    public SceneObject? ballClearPrefab;

    protected override void OnStart()
    {
        // Built again because angle may differ by now from the GroupAngles that the field
        // initializer used.
        groupItems = CreateGroupItems(angle);
        Run(StartUp());
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        // A stopped ShowForSeconds never reaches its own line that clears this.
        setActiveStageObjectsCoroutine = null;
    }

    private IEnumerator StartUp()
    {
        if (GameManager.Instance == null)
        {
            Scene.Add(MatchScene);
        }

        while (GameManager.Instance == null)
        {
            yield return null;
        }

        CreateEffects();
        if (ballClearPrefab != null)
        {
            ballClearPrefab.Active = false;
        }

        basketballNet = goalnet.OrNull()?.Object.GetInChildren<NetCloth>(inactiveToo: true);
        if (goalpost != null)
        {
            StandAnimEventHandler handler = goalpost.Get<StandAnimEventHandler>()
                ?? goalpost.Object.Add<StandAnimEventHandler>();
            handler.basketballNet = basketballNet;
        }

        RemoveStrayCameras();
        SetStageData();
        // NoZone lies beyond the usual indices, so every part is hidden and none chosen.
        SetActiveStageObjects(NoZone, false);
        SetActiveColliders(false);
    }

    /// <summary>Only the match's own cameras show it.</summary>
    private static void RemoveStrayCameras()
    {
        // Without a manager, every camera would count as stray.
        if (CameraManager.Instance == null)
        {
            return;
        }

        // Loops over a copy, as destroying cameras may change the collection.
        foreach (Camera camera in Sideline.Engine.Current.Drawables.Cameras.ToArray())
        {
            if (camera.Object.GetInParents<CameraManager>() == null)
            {
                camera.Object.Destroy();
            }
        }
    }
}
