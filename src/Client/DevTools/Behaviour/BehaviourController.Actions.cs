using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Actions by their name, and the click that says where to.</content>
public sealed partial class BehaviourController
{
    private const float FarthestClick = 100;
    private const float MarkerHeight = 1;
    private const double SecondsOfMarker = 1;
    private const float PatientSeconds = 5;

    private static readonly LayerMask s_ground = LayerMask.Parse("Ground");

    /// <summary>The pointing hand, which is seen while a click on the floor is awaited.</summary>
    public SceneObject hand = null!;

    /// <summary>Marks where the player is sent.</summary>
    public Template touchDown = null!;

    private bool mouseEnabled;

    /// <summary>Has the chosen player do what was typed: once, or over and over.</summary>
    public void Action()
    {
        autoPlayCoroutine?.Stop();
        if (autoPlayToggle.IsOn)
        {
            autoPlayCoroutine = Run(AutoPlayCoroutine());
        }
        else if (secondsInputField.Text.Length == 0)
        {
            Run(ActionCoroutine(0));
        }
        else if (NumberIn(secondsInputField) is { } seconds)
        {
            Run(ActionCoroutine(seconds));
        }
    }

    /// <summary>A repeated action needs no delay.</summary>
    public void OnAutoPlayToggleValueChanged()
    {
        Enable(secondsInputField, !autoPlayToggle.IsOn);
        if (!autoPlayToggle.IsOn)
        {
            autoPlayCoroutine?.Stop();
        }
    }

    private static void Enable(Component control, bool isEnabled)
        => control.Object.GetOrAdd<Touchable>().Interactable = isEnabled;

    /// <summary>Teaches a player an action in the middle of a match, unless he has it.</summary>
    private static void Equip(Character character, ID id, uint level)
    {
        if (character.GetZanraBehaviour(id) is not null)
        {
            return;
        }

        string body = character.table?.bodyShape ?? "";
        foreach (CharacterAnimationLoadTable.Row row in
            CharacterAnimationLoadTable.animRows.GetValueOrDefault((int)id) ?? [])
        {
            GameManager.Current.animationContainer.LoadCharacterAnimation(body, row.animation_name);
        }

        if (character.skill.GenerateZanraBehaviour(id, level) is { } action)
        {
            action.Enabled = false;
            action.Initialize();
            character.skill.cooldownTime?.InitializeStructs(id);
        }
    }

    /// <summary>The action that was typed, which the player then has. Without one the developer is told so.</summary>
    private ID? GetCharacterBehaviourID(Character character)
    {
        if (Enum.TryParse(skillNameInputField.Text, ignoreCase: true, out ID id) && Enum.IsDefined(id))
        {
            Equip(character, id, 1);
            foreach (SkillInfo related in character.skill.GetRelatedSkillInfoList((int)id))
            {
                Equip(character, (ID)related.id, related.level);
            }

            if (character.GetZanraBehaviour(id) is not null)
            {
                return id;
            }
        }

        Say(NoAction);
        return null;
    }

    private IEnumerator ActionCoroutine(float seconds)
    {
        message.Text = "";
        if (Chosen is not { } character || GetCharacterBehaviourID(character) is not { } id)
        {
            yield break;
        }

        yield return Wait.Seconds(seconds);
        if (character == null)
        {
            yield break;
        }

        Begin(character, id);
        if (!inputFieldToggle.IsOn)
        {
            skillNameInputField.Text = "";
        }
    }

    private IEnumerator AutoPlayCoroutine()
    {
        message.Text = "";
        while (true)
        {
            if (Chosen is { } character)
            {
                if (GetCharacterBehaviourID(character) is not { } id)
                {
                    yield break;
                }

                if (character.currentBehaviour?.charBehavID != id)
                {
                    Begin(character, id);
                }
            }

            yield return null;
        }
    }

    /// <summary>Asks for an action. One that goes somewhere then waits for a click that says where.</summary>
    private void Begin(Character character, ID id)
    {
        character.skill.ProcessZanraTransition(id, certifiedToggle.IsOn);
        mouseEnabled |= CharacterBehaviourEx.IsMoveAction(id) && id is not (ID.Pass or ID.AutoDefstance);
    }

    /// <summary>Sends the chosen player where the floor is clicked. A click on a control is none on the floor.</summary>
    private void SendToClick()
    {
        hand.Active = mouseEnabled;
        if (!mouseEnabled)
        {
            return;
        }

        Vector2 pointer = Input.Pointer;
        if (hand.Get<Place>() is { } place && Canvas.Of(Object) is { } canvas)
        {
            Vector2 point = canvas.ToCanvas(pointer);
            (place.X, place.Y) = (new Extent(0, point.X), new Extent(0, point.Y));
        }

        if (!Input.Touches.Any(touch => touch.Phase == TouchPhase.Began)
            || Sideline.Engine.Current.Drawables.ControlAt(pointer).Control is not null)
        {
            return;
        }

        mouseEnabled = false;
        if (Camera.Main is { } camera
            && Physics.Ray(camera.Transform.Position, camera.Toward(pointer), FarthestClick, s_ground, out RayHit hit)
            && Chosen is { isAI: true } character)
        {
            Send(character, hit.Point);
        }
    }

    private void Send(Character character, Vector3 target)
    {
        SetActiveAIComponent(character, thinks: false);
        character.Get<BTCharacter>()?.ResetTree();
        SetEnableToggle();
        Order(character, target);
        SceneObject marker = touchDown.Copy();
        marker.Transform.Position = target with { Y = MarkerHeight };
        marker.Destroy(SecondsOfMarker);
    }

    /// <summary>Has a player walk somewhere, in place of whatever he was about.</summary>
    private static void Order(Character character, Vector3 target)
    {
        character.aiBehaviourControl.Enabled = true;
        character.aiControl.Enabled = true;
        character.aiControl.aiCoreData.aiParameter.stuckCheckInterval = PatientSeconds;
        character.aiControl.OnMoveImmediately(target.YZero());
    }
}
