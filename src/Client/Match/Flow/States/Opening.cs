using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Introduces the players before the first jump ball.</summary>
public sealed class Opening : GameBehaviour
{
    public override ID gameBehavID => ID.Opening;

    public override IEnumerator Initialize()
    {
        yield return gameManager.cinematic.SetOpeningCinema();
    }

    protected override void OnEnabled()
    {
        gameManager.ui.SetLoadingUI(false);

        // The first pictures of a film lack its actors.
        gameManager.ui.screenTransition.Begin(UIScreenTransition.Mode.FadeIn, 1f);
        gameManager.cinematic.SetupConfigurationForCinematic(true);
        gameManager.cinematic.Play();
        Sound.PlayBGM();
        SoundManager.Instance?.Gallery_Play("CrowdEntrance");
    }

    protected override void OnDisabled()
    {
        if (!IsOnScene)
        {
            return;
        }

        StopRoutines();
        gameManager.cinematic.SetupConfigurationForCinematic(false);
        if (GameModeHelper.isStoryMode)
        {
            gameManager.ui.plays.storyQuest?.FadeIn();
        }
    }
}
