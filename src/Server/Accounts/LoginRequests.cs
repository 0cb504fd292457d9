using System.Net;

namespace BackEnd;

public static class LoginRequests
{
    private const int LongestLogin = 64;

    /// <summary>Logs in; an unknown name becomes a new account.</summary>
    [Request("login", IsOpen = true)]
    public static Task<object?> LogIn(Call call)
    {
        (string login, string password) = (call.Text("account").Trim(), call.Text("pwd"));
        if (login.Length == 0 || password.Length == 0)
        {
            throw Refusal.ToCaller("Please enter a name and a password.", "请输入账号和密码。");
        }

        if (login.Length > LongestLogin || login.Any(char.IsControl))
        {
            throw Refusal.ToCaller("An account cannot have that name.", "不能使用这个账号名。");
        }

        return call.World.Passwords.InLine(call.Connection.Address, () => LogIn(call, login, password));
    }

    /// <summary>
    /// The keep-alive. It begins before the login, so it is answered whatever its session. With a room's "guid" it
    /// says that the match there is over.
    /// </summary>
    [Request(IsOpen = true)]
    public static Task<object?> InitConnect(Call call) => call.World.ActInTurn<object?>(() =>
    {
        if (call.TryAuthenticate() && call.Player.Room is { HasBegun: true } room && room.Guid == call.Text("guid"))
        {
            call.World.Queues.Leave(call.Player);
        }

        call.World.Post(call.Connection, (ushort)PushKey.HeartReply, Replies.Success(null));
        return null;
    });

    /// <summary>Whoever gets an answer still has his session.</summary>
    [Request]
    public static void CheckIfTimeOut(Call call)
    {
    }

    /// <summary>Hashing is slow, so the world goes on meanwhile.</summary>
    private static async Task<object?> LogIn(Call call, string login, string password)
    {
        (World world, IPAddress from) = (call.World, call.Connection.Address);
        (int Uid, string Hash)? known = await world.ActInTurn(() =>
        {
            (int Uid, string)? found = world.Accounts.FindLogin(login);
            world.Guesses.Check(from, found?.Uid ?? 0);
            world.Doors.Admit(call.Connection, found?.Uid ?? 0);
            return found;
        });
        if (known is (int uid, string hash))
        {
            bool isRight = await world.Passwords.IsRight(login, hash, password);
            return await world.ActInTurn(() =>
            {
                world.Guesses.Count(from, uid, isRight);
                return isRight ? Enter(call, uid) : throw Refusal.ToCaller("That is not this account's password.", "密码错误。");
            });
        }

        // If somebody else has taken the name meanwhile, his password counts.
        string fresh = await world.Passwords.Hash(login, password);
        return await world.ActInTurn(() => world.Accounts.FindLogin(login) is null
            ? Enter(call, Create(world, login, fresh))
            : null) ?? await LogIn(call, login, password);
    }

    private static int Create(World world, string login, string hash)
    {
        int uid = world.Accounts.Create(login, hash, world.Now);
        if (world.Options.SampleLines is { } lines)
        {
            Sample.Fill(world, uid, lines);
        }

        return uid;
    }

    private static object Enter(Call call, int uid)
    {
        World world = call.World;
        // What has come by now is told with the login itself.
        world.Mails.Greet(uid);
        Leftovers.Send(world, uid);
        string sid = world.Accounts.OpenSession(uid);
        world.Players.LogIn(uid, call.Connection);

        // A match that has only just ended is none to go back to.
        world.MatchServers.Awaiting(uid)?.Collect();
        RunningMatch? match = world.MatchServers.Awaiting(uid);
        Account account = world.Accounts.Get(uid);
        return Replies.Join(world.News.Of(uid), world.Bank.DescribeDoublings(uid), FairPlay.Describe(account), new
        {
            uid,
            sid,
            name = account.Name,
            level = account.Level,
            exp = account.Exp,
            coin = account.Coin,
            cash = account.Cash,
            iconid = account.Icon,
            frame = account.Frame,
            rank_stage = account.RankStage,
            role = account.Starter == 0 ? 0 : 1,
            create_dt = account.Created,
            nowdt = world.Now,
            ingame = match is null ? 0 : 1,
            match = match?.TicketFor(call.Player),
            mvp = ResultRequests.MvpCount(world.Database, uid),

            // The client keeps what an earlier login left in any field that is not sent.
            token_money = 0,
            skill_point = 0,
            gtitle = Feats.TitleOf(world.Database, uid),
            card = world.Bank.Count(uid, Reward.NameCard),
            player_frag = world.Bank.Count(uid, Reward.CharacterFragment),
            skin_frag = world.Bank.Count(uid, Reward.SkinFragment),
            guild = world.Clubs.Of(uid)?.Club ?? 0,
            active_point = 0,
            levelDt = 0,
        });
    }
}
