namespace Zanra.Serving;

/// <summary>The hand-off record's players as each end of a served match is told of them.</summary>
internal static class Roster
{
    /// <summary>The players' second numbers begin here.</summary>
    private const uint FirstTempID = 1000;

    /// <summary>The roster for a seat's client, or without a seat the server's own.</summary>
    public static CharacterInfos For(Seat? seat, Seats seats)
    {
        CharacterInfos roster = new();
        if (seat is { IsObserver: true })
        {
            // First, because it decides how the others are read.
            roster.charInfos.Add(new CharacterInfo
            {
                uid = (uint)seat.Entry.Uid,
                charID = seat.OwnCharID,
                connectlevel = CharacterConnectLevel.OBSERVER,
                type = CharacterType.USER_ORIGINAL,
                nickName = "",
            });
        }

        List<ZanraLobby2Game.CharacterInfo> players = ZanraLobby2Game.Instance.characters;
        for (uint charID = 1; charID <= players.Count; charID++)
        {
            CharacterInfo info = Describe(players[(int)charID - 1], charID, TypeOf(charID, seat, seats));
            RoomFile.Player entry = seats.EntryOf(charID);
            Deal(entry.Cards, info);
            info.drug_list.AddRange(entry.Effects.Select(effect => (uint)effect));
            roster.charInfos.Add(info);
        }

        return roster;
    }

    /// <summary>How far everybody has loaded, as a seat's client is told.</summary>
    /// <param name="seat">Who is told.</param>
    /// <param name="seats">Who else loads.</param>
    /// <param name="isUnderWay">The match waits for nobody any more.</param>
    public static LoadingStates Progress(Seat seat, Seats seats, bool isUnderWay)
    {
        LoadingStates states = new();
        foreach (CharacterInfo player in For(seat, seats).charInfos)
        {
            Seat? home = player.charID == seat.OwnCharID ? seat : seats.HomeOf(player.charID);
            states.loadingState.Add(new LoadingState
            {
                model = player.model,
                charID = player.charID,
                type = player.type,
                nickName = player.nickName,
                progress = home is null || (isUnderWay && home != seat) ? 100 : home.Progress,
                isAway = home is { IsMissed: true } && !isUnderWay,
            });
        }

        return states;
    }

    private static CharacterType TypeOf(uint charID, Seat? seat, Seats seats)
    {
        Seat? home = seats.HomeOf(charID);
        bool isHuman = home?.OwnCharID == charID;
        return home == seat
            ? (isHuman ? CharacterType.USER_ORIGINAL : CharacterType.AI_ORIGINAL)
            : (isHuman ? CharacterType.USER_REMOTE : CharacterType.AI_REMOTE);
    }

    private static CharacterInfo Describe(ZanraLobby2Game.CharacterInfo player, uint charID, CharacterType type)
    {
        CharacterInfo info = SingleplayServer.Announce(player, charID);
        info.type = type;
        info.uid = player.uid;
        info.temp_uid = FirstTempID + charID;
        info.level = player.level;
        info.height = player.height;
        info.hard = player.hard;
        info.characterID = player.characterid;
        info.stat = CharacterStatistic.ToRecord(player.stat ?? new());
        info.passives.AddRange(player.passives ?? []);
        info.vimorStyles.AddRange((player.vimorStyles ?? []).Select(index => new VimorStyle { index = index }));
        CharacterHelper.Complete(info, player);
        return info;
    }

    private static void Deal(RoomFile.Card[] cards, CharacterInfo info)
    {
        foreach (RoomFile.Card card in cards)
        {
            CardEffect dealt = new() { id = card.Id, level = card.Level, is_main = card.IsMain };
            info.card_effect_list.Add(dealt);
            if (CardEffectsTable.FindRow(dealt)?.conditionType1 == CardCondition.UnderBasketDunk)
            {
                // Only the server's own cards work, and his client could not perform what this one begins.
                info.skillinfos.Add(new SkillInfo { id = (uint)CharacterBehaviour.ID.CenterTenacity, level = 1 });
            }
        }
    }
}
