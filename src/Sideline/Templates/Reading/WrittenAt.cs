using System.Xml.Linq;

namespace Sideline;

/// <summary>Where the value was written that a parameter brought into an attribute.</summary>
internal sealed record WrittenAt(TemplateFile File, XAttribute Place);
