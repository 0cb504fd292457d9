/*
 * Sends a player's mentor requests to a test server and checks the replies, the stored rows and
 * the coin balance. xUnit builds the class anew for each test, so every case gets its own server
 * on which Ann has just joined with coins and experience. Requests go through Ask or Begin, while
 * Peek reads or changes the world directly, for granting goods and counting coins. Refusals go
 * through Refuse, which compares the stored state before and after, so a request that fails but
 * still takes something also fails the test.
 */
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>Ann and Bob have mentors 7, a coach, and 8, an assistant, like everybody.</summary>
public sealed class MentorTests : IDisposable
{
    /// <summary>
    /// A coach whom Ann does not start with, and whom her granted experience lets her hire.
    /// </summary>
    private const int Sweeper = 2;
    /// <summary>
    /// An assistant whom nobody starts with; as he is no coach, he is refused in a coach's place.
    /// </summary>
    private const int Locksmith = 9;
    /// <summary>
    /// The item id of the pieces, ten of which hire a mentor.
    /// </summary>
    private const int Piece = 650;

    private readonly TestServer _server = new(PuppetGame.Into);
    private readonly Peer _ann;

    public MentorTests()
    {
        _ann = _server.Join("Ann");
        // The coins cover one price of 1500.
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "coin:2000|exp:1000"));
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Who_hires_somebody_twice_at_once_has_him_once_and_pays_once()
    {
        int coins = Coins();
        // Both requests are sent before either reply is read, so the second cannot wait for the
        // first one's outcome.
        int[] calls = [.. Enumerable.Range(0, 2).Select(_ => _ann.Begin("BuyCoach", $"id={Sweeper}&type=1"))];
        Assert.All(calls, call => Assert.Equal(
            [7, 8, Sweeper], IdsOf(_ann.AwaitElement(call).Member("detail"))));
        // Both calls are answered with the same list, yet 1500 is taken once, not 3000.
        Assert.Equal(coins - 1500, Coins());
    }

    [Fact]
    public void A_mentor_waits_for_his_level_and_costs_ten_pieces_instead_of_coins()
    {
        Refuse("BuyCoach", "id=5&type=1");
        Refuse("BuyCoach", "id=99&type=1");
        // Ann has no pieces yet, so this fails for want of them; the same request succeeds below.
        Refuse("ComposeCoach", $"id={Sweeper}");
        _server.Peek(world => world.Bank.Grant(_ann.Uid, $"item:{Piece}:12"));
        int coins = Coins();
        JsonNode reply = _ann.Ask("ComposeCoach", $"id={Sweeper}");
        // Of 12 pieces ten are spent, which leaves 2, and the coins stay as they were.
        Assert.Equal((2, 7), (reply.Number("frags"), reply.Items("rewards").Single().Number("type")));
        Assert.Equal(coins, Coins());
    }

    [Fact]
    public void Five_spare_assistants_make_one_who_is_missing_and_nothing_else_does()
    {
        // Coach 7 is already hers and adds no entry, so the list grows by five: four spare
        // assistants and coach 2.
        _server.Peek(world => world.Bank.Grant(_ann.Uid, "assistant:8|assistant:8|assistant:8|assistant:8|coach:7|coach:2"));
        Peer bob = _server.Join("Bob");
        _server.Peek(world => world.Bank.Grant(bob.Uid, "assistant:8"));
        int bobs = InsidsOf(bob.Ask("GetCoachInfo")).Last();
        int[] all = InsidsOf(_ann.Ask("GetCoachInfo"));
        Assert.Equal(7, all.Length);
        (int inUse, int[] spare, int coach) = (all[1], all[2..6], all[6]);
        // Four good spares are joined by a fifth that must not count: the assistant in use, a
        // spare named twice, a coach, Bob's assistant, and two numbers that belong to nobody.
        foreach (int fifth in (int[])[inUse, spare[0], coach, bobs, 0, -1])
        {
            Refuse("ComposeAssistCoach", Query([.. spare, fifth]));
        }

        _server.Peek(world => world.Bank.Grant(_ann.Uid, "assistant:8"));
        string five = Query([.. spare, InsidsOf(_ann.Ask("GetCoachInfo")).Last()]);
        // All five spares are gone from the list and one new assistant stands in their place.
        Assert.Equal([7, 8, 2, Locksmith], IdsOf(_ann.Ask("ComposeAssistCoach", five)));
        // The five were used up, so the same request cannot work twice.
        Refuse("ComposeAssistCoach", five);
    }

    /// <summary>A piece sells for 80, and hires a tenth of a mentor as a spare assistant does a fifth.</summary>
    [Fact]
    public void Who_has_every_mentor_gets_coins_for_what_would_bring_another()
    {
        const string Gifts = "item:650:5|assistant:8";
        // Letters already waiting are taken first, so that Get later sees only the rewards of its
        // own letter.
        _ann.Ask("TakeMail", "mail_id=0");
        Assert.Equal([98, 9], Get(Gifts));
        _server.Peek(world => world.Bank.Grant(_ann.Uid, All("assistant")));
        Assert.Equal([98, 1], Get(Gifts));
        _server.Peek(world => world.Bank.Grant(_ann.Uid, All("coach")));
        int coins = Coins();
        (int pieces, int mentors) = (Pieces(), IdsOf(_ann.Ask("GetCoachInfo")).Length);
        Assert.Equal([1, 1], Get(Gifts));
        // Five pieces bring 400, and the spare assistant, worth two pieces, brings 160.
        Assert.Equal(coins + (5 * 80) + (2 * 80), Coins());
        Assert.Equal((pieces, mentors), (Pieces(), IdsOf(_ann.Ask("GetCoachInfo")).Length));

        // What can be won is told so beforehand: some screens show that again when it is taken.
        Assert.Equal([1, 6, 1], _ann.Ask("WinReward").Items("rewardList")[^1].Items("rewards").Select(reward => reward.Number("type")));

        int Pieces() => _server.Peek(world => world.Bank.Count(_ann.Uid, Piece));

        // Builds a grant such as "coach:2|coach:3", without 7 and 8, whom everybody has from the
        // start.
        static string All(string kind) => string.Join('|', Table.Of("mentors").Rows
            .Where(mentor => mentor.Text("kind") == kind && mentor.Number("id") is not (7 or 8))
            .Select(mentor => $"{kind}:{mentor.Number("id")}"));

        // By mail, as a player sees it.
        int[] Get(string gifts)
        {
            _server.Peek(world =>
            {
                world.Mails.Send(_ann.Uid, new Letter(MailKind.News, "A gift", "For you", "礼物", "送给你", gifts));
                return true;
            });
            return [.. _ann.Ask("TakeMail", "mail_id=0").Items("rewards").Select(reward => reward.Number("type"))];
        }
    }

    [Fact]
    public void The_chosen_page_goes_into_a_match_for_the_whole_side_as_it_was_when_the_room_was_made()
    {
        _server.Peek(world => world.Bank.Grant(_ann.Uid, $"coach:{Sweeper}|assistant:{Locksmith}"));
        _ann.Ask("BuyCoachPage", "cost_type=1");
        _ann.Ask("ChangeCoachByPage", $"page=2&coach_id={Sweeper}");
        // The assistant was granted last, so the last insid in the list is his.
        _ann.Ask("EquipAssistCoach", $"page=2&insid={InsidsOf(_ann.Ask("GetCoachInfo")).Last()}");
        // Refused in turn: a coach she lacks, an assistant as coach, a page she has not bought,
        // and a coach as assistant.
        Refuse("ChangeCoachByPage", "page=2&coach_id=3");
        Refuse("ChangeCoachByPage", $"page=2&coach_id={Locksmith}");
        Refuse("ChangeCoachByPage", $"page=3&coach_id={Sweeper}");
        Refuse("EquipAssistCoach", $"page=2&insid={InsidsOf(_ann.Ask("GetCoachInfo"))[0]}");
        _ann.Ask("ModifyCoachPageName", "page=2&name=Catch%20up");
        // The name is a single space once decoded, which does not count as a name.
        Refuse("ModifyCoachPageName", "page=2&name=%20");

        Peer bob = _server.Join("Bob");
        Peer[] peers = [_ann, bob];
        foreach (string step in (string[])["StartMatching", "MatchingReady", "GameReady"])
        {
            foreach (Peer peer in peers)
            {
                peer.Tell(step, "tindex=1&type=2");
                // Tell waits for nothing, so this request gives a reply to wait for before the
                // next peer takes the same step.
                peer.Ask("CheckIfTimeOut");
            }

            // Once the room is made, another page changes nothing there.
            _ann.Ask("ChangeCoachByPage", step == "StartMatching" ? $"page=2&coach_id={Sweeper}" : "page=1&coach_id=7");
        }

        JsonNode ticket = _ann.Await(PushKey.CreateGameRoomSuccess);
        // The players' ticket and the game's room must agree: side 0 has Ann's page and the other
        // side the mentors everybody has.
        foreach (JsonNode player in ticket.Items("player_list").Concat(_server.PuppetRoom().Items("players")))
        {
            Assert.Equal(
                player.Number("team") == 0 ? [Sweeper, Locksmith] : [7, 8],
                player.Items("mentors").Select(mentor => (int)mentor));
        }
    }

    private static int[] IdsOf(JsonNode info) => [.. info.Items("coach_list").Select(mentor => mentor.Number("id"))];

    /// <summary>
    /// Several spares can share one id, so requests name a single one by insid.
    /// </summary>
    private static int[] InsidsOf(JsonNode info) => [.. info.Items("coach_list").Select(mentor => mentor.Number("insid"))];

    /// <summary>
    /// Places count from 1: [11, 12] becomes "insid1=11&amp;insid2=12".
    /// </summary>
    private static string Query(int[] insids)
        => string.Join('&', insids.Select((insid, place) => $"insid{place + 1}={insid}"));

    private int Coins() => _server.Peek(world => world.Accounts.Get(_ann.Uid).Coin);

    /// <summary>
    /// Passes only if the reply carries an error and neither the mentors of any player nor Ann's
    /// coins have changed.
    /// </summary>
    private void Refuse(string function, string query)
    {
        string[] before = Stored();
        Assert.NotEqual(0, _ann.Try(function, query).Number("err"));
        Assert.Equal(before, Stored());

        string[] Stored() => _server.Peek(world => world.Database.All(
            $"SELECT insid, id FROM mentors", row => $"{row[0]} {row[1]}").Append($"{world.Accounts.Get(_ann.Uid).Coin}").ToArray());
    }
}
