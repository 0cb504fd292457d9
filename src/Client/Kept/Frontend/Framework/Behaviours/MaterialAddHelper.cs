using Sideline;

/// <summary>Hands the widget beside it to <see cref="Utile.ResetShader"/> once it is loaded.</summary>
public sealed class MaterialAddHelper : Component
{
    protected override void OnCreated() => Utile.ResetShader(Get<Widget>());
}
