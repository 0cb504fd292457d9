using System.Collections;
using System.ComponentModel;
using Component = Sideline.Component;

namespace Zanra;

/// <summary>
/// Stages one game state on this client: notices, input locks, places, voices. It decides nothing; the authority does.
/// The game manager keeps all of them disabled but the current one.
/// </summary>
public abstract partial class GameBehaviour : Component, IExtensible, INotifyPropertyChanged
{
    private ExtensionStore? extensionObject;

    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>The game state that this behaviour stages.</summary>
    public abstract ID gameBehavID { get; }

    protected GameManager gameManager => GameManager.Current;

    protected GameState state => gameManager.state;

    protected Ball ball => Ball.Current;

    /// <inheritdoc/>
    public virtual ExtensionStore? GetExtensionObject(bool createIfMissing)
        => createIfMissing ? extensionObject ??= new() : extensionObject;

    /// <summary>Runs once while the match loads.</summary>
    public virtual IEnumerator Initialize()
    {
        yield break;
    }

    /// <summary>Runs each time the state becomes the current one, and is stopped when another does.</summary>
    public virtual IEnumerator OnEnterRoutine()
    {
        yield break;
    }

    protected virtual void OnPropertyChanged(string propertyName)
        => PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));
}
