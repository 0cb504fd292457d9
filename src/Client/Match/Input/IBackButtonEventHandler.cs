namespace Zanra;

/// <summary>A window that the back key closes.</summary>
public interface IBackButtonEventHandler
{
    bool OnBackButtonEvent();
}
