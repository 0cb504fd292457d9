/*
 * Answers a client's plain HTTP requests: files below the patch path come straight from the disk,
 * and Answer picks a reply for other paths. The version reply leads to those patches, the server
 * list names the ports to go on with, and the port reply alone is packed as gzip. What depends on
 * the world is gathered in a turn of it and sent afterwards. Notices, links and patch folders are
 * read anew for each request, so the host can change them while the server runs.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.FileProviders;

namespace BackEnd;

/// <summary>
/// What is asked over plain HTTP before there is a socket: version, patches, the list of servers, the ports.
/// </summary>
internal sealed class WebPort(BackEndServer server)
{
    /// <summary>The build of the client that this back end came with.</summary>
    private const int Build = 41438;

    private const string PatchPath = "/server/patches";

    private const string Welcome
        = "Welcome to the court!\n\nLog in with any name and password: a name that is new here "
        + "becomes your account.\n\nLEARN TO PLAY shows you the game in four minutes. PLAY leads to matches against the "
        + "computer and to a story, PICK-UP GAME to whoever is online: the computer takes the free places.";

    private const string ChineseWelcome
        = "欢迎来到球场！\n\n随便取个账号和密码就能登录：没用过的名字就是新账号。\n\n“学打球”用四分钟带你入门。"
        + "“开始比赛”里有人机对战和故事模式；“街头对战”和在线玩家一起打，人不够由电脑补上。";

    /// <summary>
    /// Made absolute because PhysicalFileProvider accepts no relative path.
    /// </summary>
    private readonly string _folder = Path.GetFullPath(server.World.Options.Folder);

    /// <summary>Holds a folder for each published version.</summary>
    private string PatchFolder => Path.Combine(_folder, "patches");

    public void Serve(IApplicationBuilder web)
    {
        // Has to come first: PhysicalFileProvider throws if its folder is missing, and Version
        // lists the same folder.
        Directory.CreateDirectory(PatchFolder);
        // Goes before Run, which ends the pipeline. A patch that does not exist falls through to
        // Answer and its 404; without ServeUnknownFileTypes, so would files with an unfamiliar
        // extension.
        web.UseStaticFiles(new StaticFileOptions
        {
            RequestPath = PatchPath,
            FileProvider = new PhysicalFileProvider(PatchFolder),
            ServeUnknownFileTypes = true,
        });
        web.Run(Answer);
    }

    /// <summary>The address by which the client has reached this machine, which may have several.</summary>
    private static string CalledAddress(HttpContext http) => $"{http.Connection.LocalIpAddress ?? IPAddress.Loopback}";

    private static Task Plain(HttpContext http, object reply)
    {
        http.Response.ContentType = "application/json; charset=utf-8";
        return http.Response.WriteAsync(Replies.Json(reply));
    }

    /// <summary>Two bytes of length, the low one first, and gzip.</summary>
    private static async Task Packed(HttpContext http, object detail)
    {
        byte[] packed = Frames.Gzip(Replies.Success(detail));
        // The length counts the gzip bytes without these two: 1000 is sent as 232, 3, since 3 *
        // 256 + 232 = 1000. Two bytes can tell at most 65535.
        byte[] body = [(byte)packed.Length, (byte)(packed.Length >> 8), .. packed];
        await http.Response.Body.WriteAsync(body);
    }

    private static Task Status(HttpContext http, int code)
    {
        http.Response.StatusCode = code;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Paths must match exactly, case included; the method is not looked at. Without
    /// package_url.txt the guard fails and that path ends in the 404 as well.
    /// </summary>
    private Task Answer(HttpContext http) => http.Request.Path.Value switch
    {
        "/get_version" => Plain(http, Version(http)),
        "/get_notice" => Plain(http, new { notice = Notice(http) }),
        "/get_channel_package_url" when OwnText("package_url.txt") is { } link
            => Plain(http, new { package_url = link.Trim() }),
        "/login_server" => TellServers(http),
        "/GetAutoFuncPort" => TellPorts(http),
        "/log" => Status(http, StatusCodes.Status200OK),
        _ => Status(http, StatusCodes.Status404NotFound),
    };

    /// <summary>
    /// The highest folder name that is a number wins: 41500, 41438 and "old" give 41500. Other
    /// names count as 0, as does having no folders.
    /// </summary>
    private object Version(HttpContext http) => new
    {
        min_ver = Build,
        max_ver = Directory.EnumerateDirectories(PatchFolder)
            .Select(folder => int.TryParse(Path.GetFileName(folder), out int version) ? version : 0)
            .DefaultIfEmpty()
            .Max(),
        resource_url = $"http://{CalledAddress(http)}:{server.WebPort}{PatchPath}/",
    };

    private static bool IsChinese(HttpContext http) => Call.IsChinese(http.Request.Query["language"]);

    private string Notice(HttpContext http)
        => OwnText("notice.txt") ?? (IsChinese(http) ? ChineseWelcome : Welcome);

    /// <summary>What the host has written into a file of the server's folder, or none.</summary>
    private string? OwnText(string name)
    {
        // Null means no file, so callers fall back; an empty file is an answer, and makes an empty
        // notice.
        string file = Path.Combine(_folder, name);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <summary>With its ports the chosen server says what it asks of a client, whoever has listed it.</summary>
    private async Task TellPorts(HttpContext http) => await Packed(http, await server.World.ActInTurn(() => new
    {
        func_port = server.FunctionPort,
        chat_port = server.ChatPort,
        min_ver = Build,
        funcList = server.World.Doors.FuncList.ToList(),
    }));

    /// <summary>
    /// Only the list is built within the turn; writing it to a slow client then keeps nobody
    /// waiting. That is why ServerList ends its sequences with ToList: left lazy, they could read
    /// the world after the turn.
    /// </summary>
    private async Task TellServers(HttpContext http)
        => await Plain(http, await server.World.ActInTurn(() => ServerList(http, server.World.Doors)));

    private object ServerList(HttpContext http, Doors doors) => new
    {
        game_server_list = new object[]
        {
            new
            {
                // A notice outranks a crowd: with both, the status is Closed. The caller's own
                // address is sent back as maintain_white_ip only if IsHost accepts it.
                id = OtherServers.OwnId,
                name = IsChinese(http) ? "家门口球场" : "Home Court",
                out_game_ip = CalledAddress(http),
                http_port = server.WebPort,
                in_game_ip = CalledAddress(http),
                status = (int)(doors.Notice is not null ? ServerStatus.Closed
                    : doors.IsBusy ? ServerStatus.Busy
                    : ServerStatus.New),
                recommend = 1,
                maintain_notice = doors.Notice ?? "",
                maintain_white_ip = Doors.IsHost(http.Connection.RemoteIpAddress, http.Connection.LocalIpAddress)
                    ? $"{http.Connection.RemoteIpAddress}"
                    : "",
            },
        }.Concat(server.World.OtherServers.Entries(IsChinese(http))).ToList(),
        funcList = doors.FuncList.ToList(),
        notice = Notice(http),
        selfip = $"{http.Connection.RemoteIpAddress}",
        openSDK = 0,
        isGuild = 1,
    };
}
