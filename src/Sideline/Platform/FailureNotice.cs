using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// A small window with the sentence that a program ends with, for a player who sees no terminal. It needs no content,
/// since content may be what has failed.
/// </summary>
public static class FailureNotice
{
    private const int Width = 860;
    private const int Margin = 30;
    private const int LetterSize = 20;
    private const int LineHeight = 30;

    /// <summary>
    /// Shows a sentence until Escape is pressed or the window is closed; returns at once where there is no display.
    /// No other window may be open.
    /// </summary>
    public static void Show(string title, string sentence)
    {
        try
        {
            Window.Open(title, Width, 300);
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        }
        catch (InvalidOperationException)
        {
            return;
        }

        // Not any key: the player may still be pressing those of the game.
        Raylib.SetExitKey(KeyboardKey.Escape);
        Raylib.SetTargetFPS(20);
        List<string> lines = Break(sentence);
        while (!Raylib.WindowShouldClose())
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(new Raylib_cs.Color(24, 24, 32));
            for (int i = 0; i < lines.Count; i++)
            {
                Raylib.DrawText(lines[i], Margin, Margin + (i * LineHeight), LetterSize, Raylib_cs.Color.RayWhite);
            }

            int below = Margin + ((lines.Count + 1) * LineHeight);
            Raylib.DrawText("Press Escape to close.", Margin, below, LetterSize, Raylib_cs.Color.Gray);
            Raylib.EndDrawing();
        }

        Raylib.CloseWindow();
    }

    /// <summary>Breaks after blanks and slashes: a file's path may be wider than the window.</summary>
    private static List<string> Break(string sentence)
    {
        List<string> lines = [""];
        foreach (string piece in sentence.Replace(" ", " \n").Replace("/", "/\n").Split('\n'))
        {
            if (Raylib.MeasureText(lines[^1] + piece, LetterSize) > Width - (2 * Margin))
            {
                lines.Add("");
            }

            lines[^1] += piece;
        }

        return lines;
    }
}
