using Sideline;

/// <summary>Hands its object to <see cref="Utile.ResetShader"/> once it is loaded.</summary>
public sealed class ShaderAddHelper : Component
{
    protected override void OnCreated() => Utile.ResetShader(Object);
}
