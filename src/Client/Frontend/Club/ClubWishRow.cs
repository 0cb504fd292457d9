/*
 * Shows one wish to join a club and passes the user's yes or no to the GameClub that stands first
 * in Objects, which sends it.
 */
using Sideline;

/// <summary>Somebody who would like to join the user's club.</summary>
public sealed class ClubWishRow : ScrollableCell<ApplyData>
{
    public PersonView Person = null!;

    /// <summary>Holds both answers.</summary>
    public Place Answers = null!;

    public void ShowCard() => MyUserInfo.ShowOf(Item.uid);

    public void Accept() => Answer(GameClub.Yes);

    public void Decline() => Answer(GameClub.No);

    protected override void Show(ApplyData wish)
        => Person.Show(wish.name, int.Parse(wish.icon), wish.frame, wish.level, wish.rank_stage);

    /// <summary>
    /// The number comes from the wish, because GameClub.Answer takes 0 for all of them.
    /// </summary>
    private void Answer(int reply) => (Objects?[0] as GameClub)?.Answer(int.Parse(Item.applyID), reply, Answers);
}
