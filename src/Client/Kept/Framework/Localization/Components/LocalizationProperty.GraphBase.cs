using Sideline;

/// <content>Looks.</content>
public sealed partial class LocalizationProperty
{
    /// <summary>How something of the interface looks in one language.</summary>
    public abstract class GraphBase
    {
        /// <summary>Has it look so.</summary>
        public virtual void ApplyTo(Widget? graphic)
        {
            // Each kind of widget has its own class, which knows its look.
        }

        /// <summary>Takes over how it looks.</summary>
        public virtual void GetFrom(Widget? graphic)
        {
            // Each kind of widget has its own class, which knows its look.
        }
    }
}
