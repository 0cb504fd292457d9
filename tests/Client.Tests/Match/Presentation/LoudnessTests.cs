/*
 * Checks that sounds with sources of their own follow the common effect volume and the mute
 * switches. Each test opens the tutorial, the lessons or the skill preview and gives Hear an
 * action that plays one sound. Hear runs that action twice, once audible and once muted, so it
 * must be repeatable.
 */
using Sideline;
using Zanra;
using Mode = ZanraLobby2Game.GameMode;

/// <summary>What is played on sources of its own is as loud as all other effects, and as silent.</summary>
public sealed class LoudnessTests
{
    private const float Loudness = 0.2f;

    [Fact]
    public void Of_the_tutorial()
    {
        using HeadlessMatch match = HeadlessMatch.Alone(Mode.TUTORIAL);
        TutorialSFXController sounds = GameManager.Current.tutorialManager!.tutorialSFXController;
        Hear(match.Engine, () => sounds.Play(sounds.audioSources.others, sounds.audioClips.success));
    }

    [Fact]
    public void Of_the_lessons()
    {
        using HeadlessMatch match = HeadlessMatch.Alone(Mode.BASIC_TRAINING);
        Hear(match.Engine, () => GameManager.Current.basicTrainingManager!.uiController!.PlayParticleSystem(isFailed: false));
    }

    [Fact]
    public void Of_the_preview_of_skills()
    {
        using GameProcess game = new();
        Scene.Load("assets/zanralobby/scene/gameSkillManager.scene");
        new Player(game).WaitFor(() => Scene.Find<KoSkillReviewSoundManager>() is not null, "the sounds");
        KoSkillReviewSoundManager sounds = Scene.Find<KoSkillReviewSoundManager>()!;
        // Sounds are played by the name of their object, so the first source that has a clip
        // supplies one.
        string name = sounds.Object.GetAllInChildren<SoundSource>().First(source => source.Clip is not null).Object.Name;
        Hear(game.Engine, () => sounds.Play(name, playOver: true));
    }

    private static void Hear(Engine engine, Action play)
    {
        GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME = Loudness;
        // Expects exactly one new voice, at the set volume; a second voice would fail as well.
        Assert.Equal([Loudness], Begun());

        GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC = false;
        // The manager may be absent, so it is muted only if there is one.
        SoundManager.Instance?.isSFXMuted = true;
        Assert.Empty(Begun());

        float[] Begun()
        {
            // Copies the voices first, because play changes the engine's list; Except then leaves
            // only those that were added.
            SoundVoice[] before = [.. engine.Audio.Voices];
            play();
            return [.. engine.Audio.Voices.Except(before).Select(voice => voice.Volume)];
        }
    }
}
