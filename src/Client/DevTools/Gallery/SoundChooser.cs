using Sideline;

/// <summary>Lists every sound. A click plays it, and another one on the same ends it.</summary>
public sealed class SoundChooser : Component
{
    /// <summary>The row that is copied for each sound.</summary>
    public Button Row = null!;

    private SoundSource _source = null!;

    /// <summary>The rows, one a sound.</summary>
    public List<Button> Rows { get; } = [];

    /// <inheritdoc/>
    protected override void OnStart()
    {
        _source = Get<SoundSource>()!;
        foreach (string path in Gallery.Library.Manifest.Assets.Where(IsSound).Order(StringComparer.OrdinalIgnoreCase))
        {
            Button row = Rows.Count == 0 ? Row : Row.Object.Copy().Get<Button>()!;
            row.Text = $"{Path.GetFileName(Path.GetDirectoryName(path))}/{Path.GetFileNameWithoutExtension(path)}";
            row.Clicked.Add(() => Turn(Gallery.Library.Load<SoundClip>(path)!));
            Rows.Add(row);
        }
    }

    private static bool IsSound(string path) => Path.GetExtension(path) is ".wav" or ".ogg";

    private void Turn(SoundClip clip)
    {
        bool wasPlaying = _source.Clip == clip && _source.IsPlaying;
        _source.Stop();
        _source.Clip = clip;
        if (!wasPlaying)
        {
            _source.Play();
        }
    }
}
