using Sideline;

namespace Zanra;

/// <summary>What the followed player has done in this match.</summary>
public sealed partial class UIObserverCharacterInfomation : Component
{
    public DrawingView? characterImage;

    /// <summary>The rows, from the top.</summary>
    public ResultGroup[] resultGroups = [];

    public SceneObject? parent;

    /// <summary>What the rows are made from; gone once they are.</summary>
    public UIObserverResult? original;

    private readonly Dictionary<ResultType, Label> resultDictionary = [];
    private Character? currentCharacter;

    /// <summary>The counters of <see cref="ZanraLobby2Game.PlayerResult"/>.</summary>
    public enum ResultType
    {
        /// <summary>Goals of two points.</summary>
        points = 0,
        pointstry = 1,
        threepoints = 2,
        threepointstry = 3,
        block = 4,
        steal = 5,
        intercept = 6,
        assist = 7,
        rebound = 8,

        /// <summary>Points scored.</summary>
        score = 9,
        dribble = 10,
        loose = 11,
        pass = 12,
        dunk = 13,
    }

    /// <summary>One counter of a result; none for a type that there is not.</summary>
    public static uint? CountOf(ZanraLobby2Game.PlayerResult result, ResultType type) => type switch
    {
        ResultType.points => result.points,
        ResultType.pointstry => result.pointstry,
        ResultType.threepoints => result.threepoints,
        ResultType.threepointstry => result.threepointstry,
        ResultType.block => result.block,
        ResultType.steal => result.steal,
        ResultType.intercept => result.intercept,
        ResultType.assist => result.assist,
        ResultType.rebound => result.rebound,
        ResultType.score => result.score,
        ResultType.dribble => result.dribble,
        ResultType.loose => result.loose,
        ResultType.pass => result.pass,
        ResultType.dunk => result.dunk,
        _ => null,
    };

    public void Initialize()
    {
        if (original is null)
        {
            return;
        }

        foreach (ResultGroup group in resultGroups)
        {
            UIObserverResult row = original.CopyUnder(parent);
            resultDictionary[group.resultType] = row.value;
            if (group.localizationKey.Length > 0)
            {
                row.label.Text = Localization.Localize(group.localizationKey);
            }
        }

        original.Object.DestroyNow();
        original = null;
        if (GameManager.Current.m_bMyObserverMode)
        {
            OnTargetChanged(Character.GetByID(CharacterManager.Current.m_uObserverTargetID));
        }
    }

    /// <summary>Brings the figures of the player who is shown up to date.</summary>
    public void OnTargetChanged() => OnTargetChanged(currentCharacter);

    public void OnTargetChanged(Character? character)
    {
        if (character.OrNull() is { } player)
        {
            SetValues(player, GameManager.Current.analyzer.GetCharacterResult(player));
        }
    }

    public void SetValues(Character character, ZanraLobby2Game.PlayerResult? result)
    {
        if (character != currentCharacter)
        {
            PlayerIcons.ShowHead(characterImage, character);
        }

        if (result is not null)
        {
            foreach ((ResultType type, Label value) in resultDictionary)
            {
                value.Text = $"{CountOf(result, type)}";
            }
        }

        currentCharacter = character;
    }

    /// <summary>A row: its counter, and the key of its name.</summary>
    [TemplateRecord]
    public sealed class ResultGroup
    {
        public ResultType resultType;
        [Names(NameKind.TextKey)] public string localizationKey = "";
    }
}
