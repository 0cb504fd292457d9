/*
 * Shows one player's counters and mentors in a row of the score window. Initialize, called by
 * UIObserverEntry.List as it makes the row, fills the mentor elements and files them by mentor ID,
 * where MentorActivate later finds them. Figures come separately: OnScoreChanged fetches the
 * player's result and SetValues writes it to the labels.
 */
using Sideline;

namespace Zanra;

/// <summary>A player's row among the scores: his figures, and which of his mentors are at work.</summary>
public sealed partial class UIObserverPopupScoreElement : UIObserverEntry
{
    public Label? nickNameText;
    public ScoreGroup[] scoreGroups = [];

    /// <summary>The first mentor; the others are copies beside it.</summary>
    public UIMentorElement? mentorElement;

    private readonly Dictionary<int, UIMentorElement> mentorElementDictionary = [];

    public override void Initialize(Character character)
    {
        Introduce(character, nickNameText);
        if (mentorElement is not { } first)
        {
            return;
        }

        List<MentorBase> mentors = character.helper.mentorList;
        // The list is complete before the loop below fills anything, so the copies are taken from
        // an untouched first element. Three mentors give the first element and two copies; with no
        // mentors, Zip yields no pairs and the first element stays as it was.
        List<UIMentorElement> elements = [first, .. mentors.Skip(1).Select(_ => first.CopyUnder(null))];
        foreach ((MentorBase mentor, UIMentorElement element) in mentors.Zip(elements))
        {
            // A mentor without a table row is left out of the dictionary, so MentorActivate
            // ignores its ID.
            if (MentorTable.Find_rune_id(mentor.id) is { } row)
            {
                Drawing? portrait = row.img_path.Length > 0 ? AssetBundleLoader.LoadSprite(row.img_path) : null;
                element.Object.Active = true;
                element.Initialize(portrait, character.team == Character.user?.team);
                element.nameText?.Text = Localization.Localize(row.name_string);
                element.nameText?.Enabled = true;
                mentorElementDictionary[mentor.id] = element;
            }
        }

        if (character == Character.user)
        {
            GameManager.Current.ui.plays.mentorActivation.OrNull()?.Initialize(mentors, character.team == 0);
        }
    }

    public void OnScoreChanged(Character character)
        => SetValues(GameManager.Current.analyzer.GetCharacterResult(character));

    public void SetValues(ZanraLobby2Game.PlayerResult? result)
    {
        if (result is null)
        {
            return;
        }

        foreach (ScoreGroup group in scoreGroups)
        {
            // For a type that CountOf does not know it returns null, and the group keeps the score
            // it had.
            group.score = UIObserverCharacterInfomation.CountOf(result, group.resultType) ?? group.score;
            group.scoreText.Text = $"{group.score}";
        }
    }

    public void MentorActivate(int mentorBaseID, bool value)
        => mentorElementDictionary.GetValueOrDefault(mentorBaseID)?.SetActive(value);

    /// <summary>One counter of the row.</summary>
    [TemplateRecord]
    public sealed class ScoreGroup
    {
        public UIObserverCharacterInfomation.ResultType resultType;
        public Label scoreText = null!;
        public uint score;
    }
}
