using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for rows that scroll.</summary>
[EditorBrowsable(Never)]
public static class ScrollNames
{
}
