/*
 * Checks, frame by frame, the hands of the tutorial and the highlight frame of the basic training:
 * that the control pointed at bears the expected caption, and that a hand hides no other control.
 * It runs as a component in the scene, and a test reads Pointed and Faults afterwards. Faults is a
 * set, so a fault that lasts for many frames is listed once.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Sideline;
using Zanra;

/// <summary>Looks at the end of every frame at what a training points at.</summary>
[StepOrder(1000)]
internal sealed class HandWatch : Component
{
    /// <summary>How many frames each control was pointed at.</summary>
    public Dictionary<string, int> Pointed { get; } = [];

    /// <summary>What was pointed at while it did something else, and what a hand has covered.</summary>
    public SortedSet<string> Faults { get; } = [];

    private static UIControl Controls => GameManager.Current.ui.plays.controls!;

    protected override void OnLateFrame()
    {
        if (GameManager.Instance?.tutorialManager?.dialogueManager is { } conversation)
        {
            foreach (PointingHand hand in conversation.pointers.Select(each => each.Get<PointingHand>()!))
            {
                if (hand.Object.ActiveInScene && hand.IsSeen)
                {
                    See(hand.Object.Parent!, "SHOOT");
                    SeeCovered(hand);
                }
            }
        }

        if (GameManager.Instance?.basicTrainingManager is { currentTrainingBehaviour: { } lesson } training
            && training.uiController?.buttonHighlight is { ActiveInScene: true } frame)
        {
            See(frame.Parent!, Localization.Localize(lesson.highlightedFor));
        }
    }

    private void See(SceneObject control, string caption)
    {
        // A control seen for the first time is added with 0 and raised to 1 in the same step.
        CollectionsMarshal.GetValueRefOrAddDefault(Pointed, control.Name, out _)++;
        // A control without a button text is counted but has no caption to compare.
        if (control.Get<UIControlButton>()?.buttonText?.Text is { } shown && shown != caption)
        {
            Faults.Add($"{control.Name} says {shown} and not {caption}.");
        }
    }

    private void SeeCovered(PointingHand hand)
    {
        SceneObject control = hand.Object.Parent!;
        Place whole = hand.Get<Place>()!;
        // A hand on something other than a match control is expected unturned and at scale one,
        // and the check for covering is skipped.
        if (!Controls.controls.Any(each => each.controlObject == control || each.controlObject == control.Parent))
        {
            Assert.Equal((0, Vector2.One), (whole.Turn, whole.Scale));
            return;
        }

        // What the renderer does to the hand: mirrored and sized, then turned about the middle of the control.
        Vector2 middle = control.Get<Place>()!.Box.Centre;
        float size = whole.Scale.X * control.Transform.LocalScale.X * control.Parent!.Transform.LocalScale.X;
        Vector2 way = (hand.drawn.Box.Centre - whole.Box.Centre) * new Vector2(hand.Transform.LocalScale.X, 1) * size;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(whole.Turn));
        Vector2 place = middle + new Vector2((way.X * cos) - (way.Y * sin), (way.X * sin) + (way.Y * cos));
        float half = hand.drawn.Box.W * size / 2;
        foreach (SceneObject other in Controls.controls.Select(each => each.controlObject).OfType<SceneObject>())
        {
            (Vector2 min, Vector2 max) = other.Get<Place>()!.Corners();
            // Corners has its y axis the other way up, so its values are negated: a control from
            // 10 to 50 lies from -50 to -10 here. The 1 on each side lets a hand overlap by one
            // unit without a fault.
            if (other.ActiveInScene && other != control && other != control.Parent
                && place.X + half > min.X + 1 && place.X - half < max.X - 1
                && place.Y + half > 1 - max.Y && place.Y - half < -min.Y - 1)
            {
                Faults.Add($"The hand at {control.Name} covers {other.Name}.");
            }
        }
    }
}
