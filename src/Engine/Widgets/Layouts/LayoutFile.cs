using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>A screen or a part of screens as it is written: content/screens/NAME.xml or content/screens/parts/NAME.xml.</summary>
sealed record LayoutFile(XElement Root);
