using System.Collections.Frozen;
using System.Reflection;

namespace BackEnd;

/// <summary>Finds the handler of a call, and turns whatever comes of it into a reply.</summary>
internal static class Router
{
    private static readonly FrozenDictionary<string, Handler> s_handlers = FindHandlers();

    /// <summary>The reply to a request. There always is one: silence would make the client connect anew.</summary>
    public static string Answer(Call call)
    {
        Run(call, out string reply);
        return reply;
    }

    /// <summary>Handles a message of the match channel, whose refusals travel under the keep-alive's key.</summary>
    public static void Hear(Call call)
    {
        if (!Run(call, out string reply))
        {
            call.Connection.Send((ushort)PushKey.HeartReply, reply);
        }
    }

    private static bool Run(Call call, out string reply)
    {
        try
        {
            Handler handler = s_handlers.GetValueOrDefault(call.Path)
                ?? throw Refusal.Toast("This server doesn't offer that.", "该功能暂未开放。");
            reply = handler.IsOpen ? Replies.Success(handler.Run(call)) : call.World.Act(() =>
            {
                call.Authenticate();
                return Replies.Success(handler.Run(call));
            });
            return true;
        }
        catch (Exception error)
        {
            if (error is not (Refusal or ObjectDisposedException))
            {
                call.World.Options.Log($"\"{call.Path}\" failed: {error}");
            }

            reply = Replies.Error(Refusal.For(error), call.Connection.ReadsChinese);
            return false;
        }
    }

    private static FrozenDictionary<string, Handler> FindHandlers()
    {
        Dictionary<string, Handler> handlers = [];
        foreach (MethodInfo method in typeof(Router).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public)))
        {
            foreach (RequestAttribute request in method.GetCustomAttributes<RequestAttribute>())
            {
                MethodInvoker invoker = MethodInvoker.Create(method);
                handlers.Add(
                    request.Path ?? method.Name, new Handler(call => invoker.Invoke(null, call), request.IsOpen));
            }
        }

        return handlers.ToFrozenDictionary();
    }

    private sealed record Handler(Func<Call, object?> Run, bool IsOpen);
}
