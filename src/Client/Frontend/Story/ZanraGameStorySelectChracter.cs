/// <summary>A character who can be chosen, and who shows himself off when he is. Several stand side by side.</summary>
public sealed class ZanraGameStorySelectChracter : CharacterView
{
    public CharacterFigure figure = null!;

    private string _action = "";

    /// <summary>Shows a character in his first look, with the move that he shows off.</summary>
    public void LoadCharacter(int id, string animation)
    {
        _action = animation;
        figure.Show(id);
    }

    /// <summary>Has him show off.</summary>
    public override void PlayAni() => figure.Perform(_action);

    /// <summary>Has him wait.</summary>
    public override void StopAni() => figure.Rest();
}
