/*
 * Plays out how players gather in parties, answer invitations and enter or leave matching
 * together. Peers send with Tell, and the outcome comes back as pushes: Await takes the one a test
 * needs, while Drain empties the queue and returns the keys. A test therefore drains before any
 * step whose pushes it compares exactly, or older ones would be counted too. Waiting times pass by
 * advancing the server's clock. Invite yields the party id that Accept needs, and Gather joins the
 * two into a ready party.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class PartyTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void AnInvitedFriendJoinsAndLeadsWhenTheLeaderIsLost()
    {
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Join("Bob"));
        ann.Tell("CreateMatchTeam");
        // The party's id is known only from this push, and the later requests need it.
        int team = ann.Await(PushKey.FriendInvite).Number("teamid");
        Assert.Equal([("Ann", 1)], Members(ann.Await(PushKey.GetTeamList)));

        // The request gives a false name, and the question Bob sees must still say Ann.
        ann.Tell("MatchInviteFriend", $"fuid={bob.Uid}&teamid={team}&mode=3&name=Forged");
        JsonNode question = bob.Await(PushKey.FriendInvitePop);
        Assert.Equal(
            (ann.Uid, "Ann", team, 3),
            (question.Number("uid"), question.Words("name"), question.Number("teamid"), question.Number("mode")));
        Assert.Equal(1, Accept(bob, team));
        JsonNode answer = ann.Await(PushKey.FriendReply);
        Assert.Equal((bob.Uid, "Bob", 1), (answer.Number("fuid"), answer.Words("fname"), answer.Number("reply")));
        Assert.Equal([("Ann", 1), ("Bob", 0)], Members(bob.Await(PushKey.GetTeamList)));

        // Losing the connection counts as leaving: Bob, the only one left, becomes the leader.
        ann.HangUp();
        Assert.Equal([("Bob", 1)], Members(bob.Await(PushKey.GetTeamList)));
        bob.Tell("ExitRankTeam", $"teamid={team}&mode=0");
        Assert.Equal(1, bob.Await(PushKey.GetTeamList).Number("ifexit"));
        // The last member has left, so the party itself is gone.
        Assert.Null(_server.Peek(world => world.Parties.Find(team)));
    }

    [Fact]
    public void OnlyTheInvitedGetInAndOnlyWhileThereIsRoomAndTime()
    {
        Peer[] peers = _server.Join(6);
        // The range ends before 5, so peers 1 to 4 are invited and peer 5 is not.
        int team = Invite(peers[0], mode: 3, peers[1..5]);
        Assert.Equal(3, Accept(peers[5], team));
        peers[1].Tell("ReplyMatchInvite", $"teamid={team}&reply=0");
        Assert.Equal(0, peers[0].Await(PushKey.FriendReply).Number("reply"));
        // A no uses the invitation up; a later yes finds none.
        Assert.Equal(3, Accept(peers[1], team));
        Assert.Equal(1, Accept(peers[2], team));
        // The host and peer 2 already fill a party of this mode, so a valid invitation gets 2, not
        // 3.
        Assert.Equal(2, Accept(peers[3], team));
        peers[0].Tell("StartFourTeamMatch");
        peers[0].Await(PushKey.WaitMatch);
        // Peer 4 was invited and never answered, but the start of matching has ended his
        // invitation.
        Assert.Equal(3, Accept(peers[4], team));
    }

    [Fact]
    public void AnInvitationThatStandsIsRepeatedOnlyAfterAWhile()
    {
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Join("Bob"));
        for (int i = 0; i < 60; i++)
        {
            ann.Tell("MatchInviteFriend", $"fuid={bob.Uid}&mode=3");
            // Leaving after every other invitation makes the next one come from a new party, so
            // neither repeating it nor starting afresh gets a second question through.
            if (i % 2 == 0)
            {
                ann.Tell("ExitRankTeam");
            }
        }

        ann.Drain();
        // Sixty invitations reach Bob as a single push.
        Assert.Equal([1020], bob.Drain());
        _server.Clock.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(1, Accept(bob, Invite(ann, mode: 3, [bob])));
    }

    [Fact]
    public void WhoPractisesOrWatchesAReplayIsBusyAndKeepsHisParty()
    {
        Peer[] party = Gather(2);
        party[1].Tell("ResetMatchStatus", "status=4");
        party[0].Tell("StartSixTeamMatch");
        Assert.DoesNotContain((int)PushKey.WaitMatch, party[0].Drain());
        // The request carried 4, but the status kept for him is 3, and the leader's attempt to
        // start has not changed it.
        Assert.Equal(3, _server.Peek(world => world.Players.Find(party[1].Uid)!.Status));
        Assert.Equal(0, _server.Peek(world => world.Database.Number($"SELECT count(*) FROM matches")));
        // These two requests bring him back to the party's room, after which the same start goes
        // through.
        party[1].Tell("GameEndSetTeamMember");
        party[1].Tell("GetRankGameTeamInfo");
        party[0].Tell("StartSixTeamMatch");
        party[1].Await(PushKey.WaitMatch);
    }

    [Fact]
    public void WhoStillChoosesHisFirstPlayerIsNeitherFoundNorInvited()
    {
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Connect());
        bob.LogIn("Bob");
        bob.Ask("SetUserName", "name=Bob&iconid=3");
        Assert.Empty(ann.Ask("GetPushFriends").AsArray());
        ann.Tell("MatchInviteFriend", $"fuid={bob.Uid}&mode=2");
        // The refusal goes to the one who asks; Bob has a name by now, but that is not enough.
        Assert.Contains((int)PushKey.HeartReply, ann.Drain());
        bob.Ask("SelectInitRole", "side=1");
        Assert.Single(ann.Ask("GetPushFriends").AsArray());
        // Invite waits for the question to arrive, so it checks this by itself.
        Invite(ann, mode: 2, [bob]);
    }

    /// <summary>A friend, a club mate and a stranger ask somebody who says no each time he is asked.</summary>
    [Theory]
    [InlineData("friend", 5, 5, 5, 5)]
    [InlineData("mate", 5, 5, 5, 5)]
    [InlineData("stranger", 5, 30, 180, 180)]
    public void WhoSaysNoIsLeftAloneAndByStrangersLongerEachTime(string host, params int[] waits)
    {
        (Peer ann, Peer asker, Peer other) = (_server.Join("Ann"), _server.Join("Asker"), _server.Join("Other"));
        if (host == "friend")
        {
            _server.Befriend(ann, asker);
        }
        else if (host == "mate")
        {
            _server.FoundClub("Owls", ann, asker);
        }

        ann.Drain();
        foreach (int wait in waits)
        {
            Decline(asker);
            // The wait holds for others too: somebody who has not been declined in this round is
            // also turned away.
            other.Tell("MatchInviteFriend", $"fuid={ann.Uid}&mode=3");
            Assert.NotEqual(0, other.AwaitElement((int)PushKey.HeartReply).Number("err"));
            // One second is left, for example 29 of 30 have passed, so the refusal must name
            // exactly that.
            _server.Clock.Advance(TimeSpan.FromSeconds(wait - 1));
            asker.Tell("MatchInviteFriend", $"fuid={ann.Uid}&mode=3");
            Assert.Contains(" 1 second.", asker.AwaitElement((int)PushKey.HeartReply).Words("reason"));
            Assert.Empty(ann.Drain());
            // The wait is now over, and the next round's invitation gets through.
            _server.Clock.Advance(TimeSpan.FromSeconds(1));
        }

        // He looks for company himself, or says yes: then his noes are forgotten.
        ann.Tell("MatchInviteFriend", $"fuid={asker.Uid}&mode=3");
        // Her own invitation put her in a party, which she leaves before others ask her again.
        ann.Tell("ExitRankTeam");
        ann.Drain();
        Decline(other);
        // Five seconds suffice again; had the earlier noes still counted, a stranger would have to
        // wait 180.
        _server.Clock.Advance(TimeSpan.FromSeconds(5));
        Assert.Equal(1, Accept(ann, Invite(asker, mode: 3, [ann])));
        ann.Tell("ExitRankTeam");
        ann.Drain();
        // After her yes she can be asked at once, since Invite inside would otherwise wait in
        // vain.
        Decline(other);

        // Has somebody invite Ann and lets her say no, then clears his pushes so that the next
        // refusal read is a new one.
        void Decline(Peer who)
        {
            int team = Invite(who, mode: 3, [ann]);

            // A button that is pressed twice is one no.
            ann.Tell("ReplyMatchInvite", $"teamid={team}&reply=0");
            // If this counted as a second no, a stranger's first wait would be 30 seconds instead
            // of 5.
            ann.Tell("ReplyMatchInvite", $"teamid={team}&reply=0");
            who.Drain();
        }
    }

    [Fact]
    public void TheLeaderStartsAndAnybodyCancels()
    {
        Peer[] party = Gather(2);
        party[1].Tell("StartSixTeamMatch");
        // A guest's attempt is answered to him alone and starts nothing.
        Assert.Equal([1099], party[1].Drain());
        party[0].Tell("StartSixTeamMatch");
        // Both get the same pushes in the same order, though only the leader sent the request.
        Assert.All(party, member => Assert.Equal([1024, 1098], member.Drain()));
        party[1].Tell("CancelMatching");
        Assert.Equal([1025], party[1].Drain());

        // The others read who it was.
        Assert.Equal([1025, 1099], party[0].Drain());
    }

    /// <summary>Two still read their result, and the third is back in the party's room.</summary>
    [Theory]
    [InlineData("1 1", true)]
    [InlineData("1 room", true)]
    [InlineData("1 0", false)]
    [InlineData("1 silence", false)]
    [InlineData("1 gone", false)]
    public void WhoStillReadsHisResultIsAskedBeforeHisPartyPlaysAgain(string answers, bool starts)
    {
        Peer[] peers = _server.Join(3);
        int team = Invite(peers[0], mode: 2, peers[1..]);
        Assert.All(peers[1..], peer => Assert.Equal(1, Accept(peer, team)));
        Array.ForEach(peers, peer => peer.Tell("GameEndSetTeamMember"));
        peers[0].Tell("GetRankGameTeamInfo");
        // With "elsewhere" he is not back in the party's room, so he is still asked below.
        peers[1].Tell("GetRankGameTeamInfo", "elsewhere=1");
        Array.ForEach(peers, peer => peer.Drain());

        peers[0].Tell("StartSixTeamMatch");
        Assert.All(peers[1..], peer => Assert.Equal("Peer1", peer.Await(PushKey.PopTeamMatch).Words("name")));
        foreach ((Peer peer, string answer) in peers[1..].Zip(answers.Split(' ')))
        {
            // Checked before each answer, so one yes is not enough while the other is still
            // missing.
            Assert.DoesNotContain((int)PushKey.WaitMatch, peers[0].Drain());
            switch (answer)
            {
                case "room":
                    // Going back to the room counts as a yes without any reply.
                    peer.Tell("GetRankGameTeamInfo");
                    break;
                case "silence":
                    // After twenty seconds without a word the answer counts as a no.
                    _server.Clock.Advance(TimeSpan.FromSeconds(20));
                    break;
                case "gone":
                    peer.Tell("ExitRankTeam");
                    break;
                default:
                    peer.Tell("ReplyTeamMatch", $"reply={answer}");
                    break;
            }
        }

        int[] told = peers[0].Drain();
        // The leader hears exactly one of the two: that matching has begun, or why it has not.
        Assert.Equal((starts, !starts), (told.Contains((int)PushKey.WaitMatch), told.Contains((int)PushKey.HeartReply)));
        Assert.Equal(starts ? 2 : 1, _server.Peek(world => world.Players.Find(peers[1].Uid)!.Status));

        // It can be asked again, and whoever has agreed is not.
        if (answers == "1 0")
        {
            peers[0].Tell("StartSixTeamMatch");
            // The yes of peer 1 from the first round still holds, so this one reply completes the
            // party.
            peers[2].Tell("ReplyTeamMatch", "reply=1");
            Assert.DoesNotContain((int)PushKey.PopTeamMatch, peers[1].Drain());
            Assert.Contains((int)PushKey.WaitMatch, peers[0].Drain());
        }
    }

    [Fact]
    public void PartiesStayOnOneSideEvenWhereTheFirstComersMustBeParted()
    {
        Peer[] singles = _server.Join(2);
        Peer[][] pairs = [Gather(2), Gather(2)];
        // The two singles queue first and land on different sides; each side of three then has two
        // seats left, just enough for one whole pair.
        QueueTests.Queue(3, singles);
        foreach (Peer[] pair in pairs)
        {
            pair[0].Tell("StartSixTeamMatch");
            // Waiting here fixes the order in which the pairs queue, on which the expected sides
            // depend.
            pair[0].Await(PushKey.WaitMatch);
        }

        Assert.Equal(
            [1, 2, 1, 1, 2, 2],
            singles.Concat(pairs.SelectMany(pair => pair)).Select(peer => peer.Await(PushKey.Matching).Number("side")));

        pairs[1][1].Drain();
        pairs[1][1].Tell("CancelReady");
        Assert.Equal([1003, 1025], pairs[1][1].Drain());
        // One member's cancelling takes his whole pair out. Earlier pushes were not drained here,
        // so only the last two are compared.
        Assert.Equal([1003, 1025], pairs[1][0].Drain()[^2..]);
        // The other pair did not cancel: its last push is the one that also ends a successful
        // start, not the one for cancelling.
        Assert.Equal([1003, 1098], pairs[0][1].Drain()[^2..]);
    }

    [Fact]
    public void WhoIsAloneInHisPartyIsInvitedAndChangesPartiesWithoutBeingToldThatHeIsOut()
    {
        (Peer ann, Peer bob, Peer cat) = (_server.Join("Ann"), _server.Join("Bob"), _server.Join("Cat"));
        int first = Invite(ann, mode: 2, [bob]);
        // Bob's no leaves Ann alone in a party that still exists, which is the state this test
        // needs.
        bob.Tell("ReplyMatchInvite", $"teamid={first}&reply=0");
        ann.Drain();

        int second = Invite(bob, mode: 3, [ann]);
        ann.Tell("ReplyMatchInvite", $"teamid={second}&reply=1");
        Assert.Equal(1, ann.Await(PushKey.ReplyInvite).Number("status"));
        Assert.Equal([("Bob", 1), ("Ann", 0)], Members(ann.Await(PushKey.GetTeamList)));
        // Her old party ended when she changed over, and nothing is pushed to her about it.
        Assert.Empty(ann.Drain());
        Assert.Null(_server.Peek(world => world.Parties.Find(first)));

        // Now she has company, so a further invitation is refused and she does not hear of it.
        cat.Tell("MatchInviteFriend", $"fuid={ann.Uid}&mode=3");
        Assert.Contains((int)PushKey.HeartReply, cat.Drain());
        Assert.Empty(ann.Drain());
    }

    [Fact]
    public void WhoGathersForAnotherMatchTakesNoSeatOfHisCustomRoomAlong()
    {
        Peer[] peers = _server.Join(4);
        // Only peer 1 is invited to the custom room, and he never answers, so he takes no seat.
        int room = Invite(peers[0], mode: 1, peers[1..2]);
        peers[0].Tell("ChangeTeamPos", "pos=4");
        peers[0].Tell("AddRoomComputer", "pos=1&playerid=4");
        // The party keeps its id although it now gathers for another mode.
        Assert.Equal(room, Invite(peers[0], mode: 2, peers[2..]));
        Assert.All(peers[2..], guest => Assert.Equal(1, Accept(guest, room)));
        // The host has left seat 4 and the computer has left seat 1, so the three players sit from
        // 0 without a gap.
        Assert.Equal([0, 1, 2], _server.Peek(world => world.Parties.Find(room)!.Seats.Keys.ToArray()));
        Assert.Empty(_server.Peek(world => world.Parties.Find(room)!.Computers));
    }

    [Fact]
    public void TwoWhoAcceptEachOthersInvitationAreTogetherWithoutAWord()
    {
        (Peer ann, Peer bob) = (_server.Join("Ann"), _server.Join("Bob"));
        int ofAnn = Invite(ann, mode: 2, [bob]);
        int ofBob = Invite(bob, mode: 2, [ann]);
        // Ann moves to Bob's party, so the invitation he still holds points to the one she has
        // left.
        Assert.Equal(1, Accept(ann, ofBob));
        bob.Drain();
        bob.Tell("ReplyMatchInvite", $"fuid={ann.Uid}&teamid={ofAnn}&reply=1");
        // Bob's yes comes when they are already together, so it moves nobody and he is told
        // nothing.
        Assert.Empty(bob.Drain());
        Assert.Equal(
            [ofBob, ofBob],
            _server.Peek(world => ((Peer[])[ann, bob]).Select(peer => world.Players.Find(peer.Uid)?.Party?.Id).ToArray()));
    }

    /// <summary>
    /// The second value is 1 for the leader and 0 for the others.
    /// </summary>
    private static IEnumerable<(string, int)> Members(JsonNode list)
        => list.Items("team_list").Select(member => (member.Words("name"), member.Number("master")));

    /// <summary>
    /// Returns the party id from the questions the guests receive, as the request itself names
    /// party 0. Single fails if the guests were asked into different parties.
    /// </summary>
    private static int Invite(Peer host, int mode, Peer[] guests)
    {
        Array.ForEach(guests, guest => host.Tell("MatchInviteFriend", $"fuid={guest.Uid}&teamid=0&mode={mode}&pos=0"));
        return guests.Select(guest => guest.Await(PushKey.FriendInvitePop).Number("teamid")).Distinct().Single();
    }

    /// <summary>
    /// Returns the status of the reply: 1 when the guest is in, 2 when the party is full, 3 when no
    /// invitation of his stands.
    /// </summary>
    private static int Accept(Peer guest, int team)
    {
        guest.Tell("ReplyMatchInvite", $"teamid={team}&reply=1");
        return guest.Await(PushKey.ReplyInvite).Number("status");
    }

    /// <summary>
    /// The first peer leads. All pushes from gathering are drained, so that callers can compare
    /// exact lists afterwards.
    /// </summary>
    private Peer[] Gather(int count)
    {
        Peer[] party = _server.Join(count);
        int team = Invite(party[0], mode: 2, party[1..]);
        Assert.All(party[1..], guest => Assert.Equal(1, Accept(guest, team)));
        Array.ForEach(party, member => member.Drain());
        return party;
    }
}
