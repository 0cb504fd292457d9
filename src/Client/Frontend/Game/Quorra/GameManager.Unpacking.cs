/*
 * Replaces the data folder with the shipped resources, one file a frame, and reports progress as
 * messages. StartExtra runs OnExtractResource as a routine; it looks for the list, deletes the old
 * folder, copies the list and hands each path in it to TryCopy. The callback runs only when the
 * whole list has been gone through, and not at all when there is no list.
 */
using System.Collections;
using Sideline;

namespace Quorra;

/// <content>Copying the shipped resources to where updates can replace them.</content>
public sealed partial class GameManager
{
    private const string ListFile = "files.txt";

    /// <summary>Copies every shipped file that the list names, and then goes on.</summary>
    public void StartExtra(Action? success) => Run(OnExtractResource(success));

    private static IEnumerator OnExtractResource(Action? success)
    {
        string source = Util.AppContentPath();
        string target = Util.DataPath;
        if (!File.Exists(source + ListFile))
        {
            // What was unpacked earlier stays as it is.
            Log.Error($"The shipped resources have no list \"{source + ListFile}\".");
            yield break;
        }

        facade.SendMessageCommand(NotiConst.UnpackedNeed, "准备解压文件");
        if (Directory.Exists(target))
        {
            Directory.Delete(target, recursive: true);
        }

        foreach (string dots in (string[])[".", "..", "..."])
        {
            facade.SendMessageCommand(NotiConst.UnpackedNeed, "准备解压文件" + dots);
            yield return Wait.EndOfFrame;
        }

        TryCopy(source, target, ListFile);
        yield return Wait.EndOfFrame;
        string[] lines = File.ReadAllLines(source + ListFile);
        for (int i = 0; i < lines.Length; i++)
        {
            facade.SendMessageCommand(NotiConst.UnpackedProgress, "正在解压资源包(过程不消耗流量)");
            // Counts lines, also those whose copy is skipped: with 4 lines the first gives 0.25
            // and the last 1.
            facade.SendMessageCommand(NotiConst.UnpackedProgressValue, (float)(i + 1) / lines.Length);
            // The path is what stands before the first bar: "a/b.txt|x|10" gives "a/b.txt".
            TryCopy(source, target, lines[i].Split('|')[0].Trim());
            yield return Wait.EndOfFrame;
        }

        facade.SendMessageCommand(NotiConst.UnpackedSuccess, "解包完成!!!");
        yield return Wait.Seconds(0.1);
        success?.Invoke();
    }

    /// <summary>
    /// Passes over a file that cannot be copied, so that the rest still comes. Folder and path are
    /// joined as plain text, so both folders must end in a separator.
    /// </summary>
    private static void TryCopy(string source, string target, string path)
    {
        if (!ResourceFile.LiesIn(target, path))
        {
            Log.Warning($"\"{path}\" is no place for a resource.");
            return;
        }

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target + path)!);
            File.Copy(source + path, target + path, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning(error.Message);
        }
    }
}
