using System.Text;
using System.Text.RegularExpressions;
using Zanra.Engine;

namespace Sideline.ContentBuilder;

/// <summary>
/// Compiles every script to see that it can be, and packs it scrambled. It also writes the list of the modules that the
/// boot script loads, so that a new module is a new file and nothing else.
/// </summary>
internal sealed partial class ScriptProducer : IProducer
{
    private const string Home = "Assets/" + LuaTarget.LuaJITFolder + "/";
    private const string Boot = Home + LuaScriptMgr.BootModule + LuaTarget.DotLua;
    private const string Modules = Home + "Modules/";

    /// <summary>The scripts are held against the game's code, so that counts too.</summary>
    public string Version { get; } = typeof(LuaTarget).Module.ModuleVersionId.ToString();

    /// <inheritdoc/>
    public bool Takes(string path)
        => path.StartsWith(Home, StringComparison.Ordinal) && path.EndsWith(LuaTarget.DotLua, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Count == 0 ? [] : [new Job("scripts", files, () => Pack([.. files, ListOfModules(files)]))];

    private static Production Pack(IReadOnlyList<SourceFile> files)
    {
        Production made = new();
        using LuaMachine machine = new();
        foreach (SourceFile file in files)
        {
            if (!machine.Stack.TryCompile(file.Bytes, "script"))
            {
                Match error = CompilerMessage().Match(machine.Stack.TextAt(-1) ?? "");
                int line = int.TryParse(error.Groups["line"].Value, out int number) ? number : 1;
                made.Mistakes.Add(new Mistake(file.Path, line, 1, error.Groups["text"].Value));
            }

            machine.Stack.Pop();
            made.Assets.Add(
                new BundleItem(file.Path + LuaTarget.AfterFix, AssetKinds.Text, Launcher.Inst.LuaEncrypt(file.Bytes)));
        }

        if (made.Mistakes.Count == 0)
        {
            made.Mistakes.AddRange(WhatIsMissing(files).Select(text => new Mistake(Boot, 1, 1, text)));
        }

        return made;
    }

    /// <summary>Starts the scripts as the game would, and looks for all that the game's code names in them.</summary>
    private static List<string> WhatIsMissing(IReadOnlyList<SourceFile> files)
    {
        using LuaState state = new(module => files.FirstOrDefault(file => LuaTarget.AssetOf(module)
            .Equals(file.Path + LuaTarget.AfterFix, StringComparison.OrdinalIgnoreCase))?.Bytes);
        try
        {
            state.DoFile(LuaScriptMgr.BootModule);
        }
        catch (LuaScriptException error)
        {
            return [error.Message];
        }

        return
        [
            .. ScriptPaths.NamedIn(typeof(LuaTarget).Assembly)
                .Where(named => state.Find(named.Path) is null)
                .Select(named => $"No script defines \"{named.Path}\", which {named.Caller} calls."),
        ];
    }

    private static SourceFile ListOfModules(IReadOnlyList<SourceFile> files)
    {
        IEnumerable<string> names = files
            .Where(file => file.Path.StartsWith(Modules, StringComparison.Ordinal))
            .Select(file => $"\"{file.Path[Home.Length..^LuaTarget.DotLua.Length].Replace('/', '.')}\"");
        return new SourceFile(
            Home + "ModuleList.lua", Encoding.UTF8.GetBytes($"return {{ {string.Join(", ", names)} }}"), "");
    }

    [GeneratedRegex(@"^(script:(?<line>\d+): )?(?<text>.*)")]
    private static partial Regex CompilerMessage();
}
