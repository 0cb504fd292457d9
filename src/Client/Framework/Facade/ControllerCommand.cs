/// <summary>Work that runs whenever a message of some name is sent, on a new instance each time.</summary>
public class ControllerCommand
{
    /// <summary>Does the work.</summary>
    public virtual void Execute(FacadeMessage message)
    {
        // Each command brings its own work.
    }
}
