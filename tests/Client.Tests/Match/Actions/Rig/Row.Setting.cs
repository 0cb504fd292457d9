using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <content>The court before the first key. The rim is over (0, 12.08), the top of the arc at (0, 4.84).</content>
public sealed partial class Row
{
    private readonly List<(Who Who, ID Skill, uint Level)> _skills = [];
    private readonly List<(Who Who, RoomFile.Card Card)> _cards = [];
    private readonly List<(Who Who, Action<ZanraLobby2Game.CharacterInfo> Change)> _entries = [];

    /// <summary>As few a side as the players that the row names need.</summary>
    internal int TeamSize { get; private set; } = 1;

    internal int[] Characters { get; } = HeadlessMatch.Players;

    internal Who Holder { get; private set; }

    /// <summary>Whoever is not placed waits in a far corner.</summary>
    internal Dictionary<Who, (Vector2 Place, float Turn)> Places { get; } = new() { [Who.User] = (new(0, 7), 0) };

    /// <summary>Where the user stands, facing the rim; (0, 7) unless a row says so.</summary>
    public Row At(float x, float z) => At(Who.User, x, z);

    /// <summary>Where a player stands, turned so many degrees to the right of facing the rim.</summary>
    public Row At(Who who, float x, float z, float turn = 0) => With(() => Places[Field(who)] = (new(x, z), turn));

    /// <summary>Who holds the ball at first, so that his team attacks; the user unless a row says so.</summary>
    public Row BallWith(Who who) => With(() => Holder = Field(who));

    public Row Has(ID skill, uint level = 1) => Has(Who.User, skill, level);

    /// <summary>A skill in a player's hand-off entry. Nobody has any but those that the row names.</summary>
    public Row Has(Who who, ID skill, uint level = 1) => With(() => _skills.Add((Field(who), skill, level)));

    /// <summary>Who a player is, by his id in the character table.</summary>
    public Row Is(Who who, int character) => With(() => Characters[(int)Field(who)] = character);

    /// <summary>Changes anything else of a player's hand-off entry, such as a rating.</summary>
    public Row Entry(Who who, Action<ZanraLobby2Game.CharacterInfo> change)
        => With(() => _entries.Add((Field(who), change)));

    /// <summary>A main card of the card table in a player's hand. This switches the cards' edition on.</summary>
    public Row Card(Who who, uint id, uint level = 1) => With(() => _cards.Add((Field(who), new(id, level))));

    public Row Teams(int size) => With(() => TeamSize = Math.Max(TeamSize, size));

    /// <summary>The place of a player in the hand-off record.</summary>
    internal int IndexOf(Who who) => ((int)who / 3 * TeamSize) + ((int)who % 3);

    internal void WriteEntries(ZanraLobby2Game lobby)
    {
        foreach (Who who in Enum.GetValues<Who>().Where(who => (int)who % 3 < TeamSize))
        {
            ZanraLobby2Game.CharacterInfo entry = lobby.characters[IndexOf(who)];
            entry.nickName = who.ToString();
            entry.vimorStyles = [];
            entry.skillinfos =
            [
                .. _skills.Where(each => each.Who == who)
                    .Select(each => new ZanraLobby2Game.SkillDetailInfo { id = (uint)each.Skill, level = each.Level }),
            ];
            if (who == Subject && SkillThatBrings(action) is { } skill
                && !entry.skillinfos.Exists(each => each.id == skill || each.id == (uint)action))
            {
                entry.skillinfos.Add(new() { id = skill, level = 1 });
            }
        }

        foreach ((Who who, Action<ZanraLobby2Game.CharacterInfo> change) in _entries)
        {
            change(lobby.characters[IndexOf(who)]);
        }
    }

    internal RoomFile.Card[] CardsOf(Who who) => [.. _cards.Where(each => each.Who == who).Select(each => each.Card)];

    internal void DealCards(CharacterInfos roster)
    {
        foreach ((Who who, RoomFile.Card card) in _cards)
        {
            Define.T2_BUILD = true;
            roster.charInfos[IndexOf(who)].card_effect_list.Add(
                new() { id = card.Id, level = card.Level, is_main = card.IsMain });
        }
    }

    /// <summary>
    /// What a player must learn to have an action; nothing when everybody has it, or only a card gives it.
    /// </summary>
    private static uint? SkillThatBrings(ID id)
    {
        if (id == ID.CenterTenacity || SkillCommonTable.Find_skill_id((int)id) is { defaultSkill: true })
        {
            return null;
        }

        SkillCommonTable.Row? parent = SkillCommonTable.GetRowList()
            .FirstOrDefault(row => row.relatedCharBehavID.Split<ID>(StringUtil.CsvSeparator).Contains(id));
        return (uint)(parent?.skill_id ?? (int)id);
    }

    private Who Field(Who who)
    {
        Teams(((int)who % 3) + 1);
        return who;
    }
}
