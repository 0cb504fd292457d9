using System.Reflection;

namespace BackEnd;

/// <summary>The lobby's red marks. They go with the login and the main screen's reply, and whenever one changes.</summary>
public sealed class News(World world)
{
    private static readonly (string Key, Func<World, int, int> Judge)[] s_marks =
    [
        .. from type in typeof(News).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           from news in method.GetCustomAttributes<NewsAttribute>()
           select (news.Key, method.CreateDelegate<Func<World, int, int>>()),
    ];

    /// <summary>All marks of an account, also those that are off: only a 0 takes a mark off.</summary>
    public Dictionary<string, object?> Of(int uid)
        => s_marks.ToDictionary(mark => mark.Key, mark => (object?)mark.Judge(world, uid));

    /// <summary>Tells an account, if it is logged in, that something has come or was seen.</summary>
    /// <param name="uid">The account.</param>
    /// <param name="more">What else the client is to hear, such as who its new friend is.</param>
    public void Tell(int uid, object? more = null)
        => world.Players.Find(uid)?.Push(PushKey.TopMainUpdate, Replies.Join(Of(uid), more));
}
