using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What is laid over the body: the finish of his side, flashes, ghosts.</content>
public sealed partial class Character
{
    /// <summary>
    /// The finish (a material, despite the name) that the player wears while nothing else is laid over him.
    /// </summary>
    public Material? shader;

    public global::FlashEffect? flashEffect;
    public Routine? shaderCoroutine;

    private readonly List<Material> _overlays = [];

    public MotionGhost? motionGhost { get; set; }

    public AboutVFXGhostTrail? aboutVFXGhostTrail { get; set; }

    /// <summary>Lets the body flash, or ends the flash with a duration of 0.</summary>
    public void FlashEffect(float duration)
    {
        if (ReplayManager.isHighlightMode)
        {
            return;
        }

        if (flashEffect == null && skinnedMeshRenderer != null)
        {
            flashEffect = skinnedMeshRenderer.Object.Add<global::FlashEffect>();
            flashEffect.Ended = ShowFinish;
        }

        if (flashEffect == null)
        {
            return;
        }

        if (duration <= 0f)
        {
            flashEffect.EndFlash(false);
        }
        else if (GameState?.behaviour != GameBehaviour.ID.AttackReady)
        {
            flashEffect.StartFlash(duration);
        }
    }

    /// <summary>Lets the body blink once after a delay.</summary>
    public IEnumerator ShaderCoroutine(float startDelay, float endTime)
    {
        yield return Wait.Seconds(startDelay);
        flashEffect.OrNull()?.EndFlash(false);
        if (Manager?.blinkMaterial is not { } blink)
        {
            yield break;
        }

        Manager.UpdateMaterial(this, blink, true);
        try
        {
            yield return Wait.Seconds(0.2);
        }
        finally
        {
            Manager?.UpdateMaterial(this, blink, false);
        }
    }

    public void StopShaderCoroutine()
    {
        shaderCoroutine?.Stop();
        shaderCoroutine = null;
    }

    /// <summary>Opens the trail of a special move; each has its own colours.</summary>
    public void EnableMotionGhost(CharacterBehaviour.ID id)
    {
        if (aboutVFXGhostTrail == null && model is { IsDestroyed: false, Children.Length: > 2 } body)
        {
            SceneObject part = body.Children[2];
            aboutVFXGhostTrail = part.Get<AboutVFXGhostTrail>() ?? part.Add<AboutVFXGhostTrail>();
        }

        if (aboutVFXGhostTrail is { IsDestroyed: false } trail)
        {
            trail.Enabled = true;
            trail.openGhostTrail = true;
            trail.Paint(id == CharacterBehaviour.ID.None ? state.behaviour : id);
        }
    }

    public void DisableMotionGhost()
    {
        if (aboutVFXGhostTrail is { IsDestroyed: false } trail)
        {
            trail.openGhostTrail = false;
        }
    }

    public void OriginEnableMotionGhost() => Switch(motionGhost, true);

    public void OriginDisableMotionGhost() => Switch(motionGhost, false);

    /// <summary>Plays an effect of the effect table on the player.</summary>
    public void InitializeFX(int id)
    {
        if (id >= 1 && FXTable.Find_fxID(id) is { } row)
        {
            effect.OrNull()?.Play(row.fileName);
        }
    }

    /// <summary>Lays a finish over the body, or takes it off.</summary>
    internal void SetOverlay(Material material, bool isAssigned)
    {
        if (isAssigned)
        {
            _overlays.Add(material);
        }
        else
        {
            // One of several: another effect may still be using the same finish.
            _overlays.Remove(material);
        }

        ShowFinish();
    }

    internal void ShowFinish()
    {
        if (skinnedMeshRenderer != null)
        {
            skinnedMeshRenderer.Tint = (_overlays.Count > 0 ? _overlays[^1] : shader)?.Tint ?? default;
        }
    }
}
