/*
 * Stands for one stored replay. SetFileInfo has to come first: it sets the file that OnDelete
 * removes and the label, whose text OnClick hands to the match as the replay's name.
 */
using Sideline;

namespace Zanra;

/// <summary>A stored replay, to watch or to delete.</summary>
public sealed partial class UIReplayFile : Component
{
    public Label uiText = null!;

    private FileInfo fileInfo = null!;

    public string text { get => uiText.Text; set => uiText.Text = value; }

    public void SetFileInfo(FileInfo file)
    {
        fileInfo = file;
        text = Path.GetFileNameWithoutExtension(file.Name);
    }

    /// <summary>Goes and shows it.</summary>
    public void OnClick()
    {
        ZanraLobby2Game match = ZanraLobby2Game.Instance;
        (match.replay, match.replayFileName) = (true, text);
        TestMatch.LeadBackTo(UIDummyLobby.SceneName);
        Utile.LeaveLobby(Ko_GameMatchResult.NextScene);
    }

    public void OnDelete()
    {
        try
        {
            // A file that is already gone raises no error, so its entry disappears too; after a
            // caught failure the entry stays.
            fileInfo.Delete();
            Object.Destroy();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The replay \"{text}\" cannot be deleted: {error.Message}");
        }
    }
}
