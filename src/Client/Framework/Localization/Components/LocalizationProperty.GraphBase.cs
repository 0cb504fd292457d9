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
        }

        /// <summary>Takes over how it looks.</summary>
        public virtual void GetFrom(Widget? graphic)
        {
        }
    }
}
