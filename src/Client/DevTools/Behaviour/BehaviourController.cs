using System.Globalization;
using Sideline;
using Type = Zanra.CharacterType;

namespace Zanra;

/// <summary>
/// Has any player whom this client simulates perform any action, also one that he has not learned; turns the computer's
/// players' minds on and off, sends them across the court with a click, and has them block or fake.
/// </summary>
public sealed partial class BehaviourController : Component
{
    /// <summary>All that is hidden while the tool is closed.</summary>
    public SceneObject panel = null!;

    /// <summary>Seconds before an action begins.</summary>
    public InputField secondsInputField = null!;

    /// <summary>The action's name or number.</summary>
    public InputField skillNameInputField = null!;

    public DropDown characterDropdown = null!;

    /// <summary>Whether the chosen player thinks for himself.</summary>
    public Toggle aiToggle = null!;

    /// <summary>Whether all of the computer's players do.</summary>
    public Toggle allAIToggle = null!;

    /// <summary>Whether an action begins even where it could not.</summary>
    public Toggle certifiedToggle = null!;

    /// <summary>Whether the action's name stays when it has begun.</summary>
    public Toggle inputFieldToggle = null!;

    /// <summary>Whether the action is repeated.</summary>
    public Toggle autoPlayToggle = null!;

    /// <summary>Metres before the dribbler at which the blocker waits.</summary>
    public InputField autoBlockDistance = null!;

    /// <summary>Seconds that pass at least between two orders to the blocker.</summary>
    public InputField autoBlockSeconds = null!;

    /// <summary>How long the button is held for a fake, in seconds.</summary>
    public float fakeShotDelay = 0.2f;

    /// <summary>Says what was wrong with what was typed.</summary>
    public Label message = null!;

    private const string NoAction = "没有这个动作";
    private const string NoNumber = "请输入数字";

    private List<Character> _players = [];
    private Routine? autoPlayCoroutine;
    private Routine? blockAutomaticallyCoroutine;
    private Routine? fakeShotCoroutine;

    /// <summary>Shared by all whose mind the panel has switched.</summary>
    private AICoreData.AIParameter? aiParameter;

    private Character? Chosen => _players.ElementAtOrDefault(characterDropdown.Value).OrNull();

    /// <summary>Opens the panel, or closes it. What it has begun goes on.</summary>
    public void OnPanelButton()
    {
        // The controls tell of every change while they are seen, and this one is nobody's command.
        if (!panel.Active)
        {
            Fill();
        }

        panel.Active = !panel.Active;
    }

    /// <summary>Shows whether the chosen player thinks for himself.</summary>
    public void SetEnableToggle()
    {
        if (Chosen is not { } character)
        {
            return;
        }

        Enable(aiToggle, character.isAI);
        if (character.isAI)
        {
            aiToggle.IsOn = Thinks(character);
        }
    }

    public void SetActiveAI()
    {
        if (Chosen is { } character && character.isAI && Thinks(character) != aiToggle.IsOn)
        {
            SetActiveAIComponent(character, aiToggle.IsOn);
        }
    }

    public void OnAllAIToggleValueChanged()
    {
        foreach (Character character in Character.GetAll().Where(each => each.isAI))
        {
            SetActiveAIComponent(character, allAIToggle.IsOn);
        }

        SetEnableToggle();
    }

    /// <summary>Marks who has the ball.</summary>
    public void HighlightDropdown()
    {
        foreach ((int seat, Character player) in _players.Index())
        {
            string name = $"{player.charID} {Markup.Plain(player.nickName ?? "")}";
            characterDropdown.Options[seat] = Ball.Instance?.owner == player ? $"[:ball] {name}" : name;
        }

        characterDropdown.Caption?.Text = characterDropdown.Options.ElementAtOrDefault(characterDropdown.Value) ?? "";
    }

    protected override void OnFrame() => SendToClick();

    protected override void OnDestroyed() => Ball.Instance?.stateChangedDelegate -= HighlightDropdown;

    private static bool Thinks(Character character)
        => character.Get<DeepLearningAIController>()?.Enabled ?? character.Get<BTCharacter>()?.IsActive ?? false;

    /// <summary>The number in a field; none, and a word to the developer, if it holds something else.</summary>
    private float? NumberIn(InputField field)
    {
        if (float.TryParse(field.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            && float.IsFinite(number) && number >= 0)
        {
            return number;
        }

        Say(NoNumber);
        return null;
    }

    private void Say(string key) => message.Text = Localization.Localize(key);

    private void HighlightDropdown(BallState state) => HighlightDropdown();

    /// <summary>Lists the players once all of them are there.</summary>
    private void Fill()
    {
        List<Character> players =
        [
            .. Character.GetAll().Where(
                each => each.charType is Type.USER_ORIGINAL or Type.AI_ORIGINAL or Type.AI_TRAINING),
        ];
        if (players.SequenceEqual(_players))
        {
            return;
        }

        _players = players;
        characterDropdown.SetOptions(players.Select(player => $"{player.charID}"));
        certifiedToggle.IsOn = false;
        allAIToggle.IsOn = players.Exists(player => player.isAI);
        Enable(allAIToggle, allAIToggle.IsOn);
        SetEnableToggle();
        HighlightDropdown();
        if (Ball.Instance is { } ball)
        {
            ball.stateChangedDelegate -= HighlightDropdown;
            ball.stateChangedDelegate += HighlightDropdown;
        }
    }

    /// <summary>Turns a mind on or off. Without it the player does what he is told here.</summary>
    private void SetActiveAIComponent(Character character, bool thinks)
    {
        if (character.Get<DeepLearningAIController>() is { } policy)
        {
            policy.Enabled = thinks;
            TakeOver(character, !thinks);
        }
        else if (character.Get<BTCharacter>() is { } tree)
        {
            character.aiBehaviourControl.Stop();
            tree.IsActive = thinks;
        }
    }

    /// <summary>Lets orders from here reach a player, or leaves his hands to his mind again.</summary>
    private void TakeOver(Character character, bool isTaken)
    {
        aiParameter ??= character.aiControl.aiCoreData.aiParameter;
        character.aiControl.aiCoreData.aiParameter = aiParameter;
        character.aiControl.Enabled = isTaken;
        character.aiBehaviourControl.Stop();
        character.aiBehaviourControl.Enabled = isTaken;
    }
}
