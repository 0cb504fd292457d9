using System.Collections;
using System.Runtime.InteropServices;
using Sideline;

/// <summary>Shows a developer what the game runs on and how much memory it takes.</summary>
[Patchable]
public sealed class DeviceInfo : Component
{
    public Label deviceModel = null!;
    public Label operatingSystem = null!;
    public Label? graphicsMemoryText;
    public Label systemMemoryText = null!;

    /// <summary>In megabytes. The window library does not tell it.</summary>
    public string graphicsMemorySize { get; private set; } = "";

    /// <summary>In megabytes.</summary>
    public string systemMemorySize { get; private set; } = "";

    /// <summary>What kind of machine this is, without anything that names its owner.</summary>
    public static string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    /// <inheritdoc/>
    protected override void OnEnabled() => Run(Refresh());

    /// <inheritdoc/>
    protected override void OnStart()
    {
        deviceModel.Text = $"Device Model : {Model}";
        operatingSystem.Text = $"Operating System : {RuntimeInformation.OSDescription}";
        (graphicsMemorySize, systemMemorySize) = ("0", $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}");
    }

    /// <inheritdoc/>
    protected override void OnDisabled() => StopRoutines();

    private IEnumerator Refresh()
    {
        while (true)
        {
            yield return Wait.FixedStep;
            systemMemoryText.Text = $"System Memory Size : {GC.GetTotalMemory(false) >> 20} / {systemMemorySize}";
        }
    }
}
