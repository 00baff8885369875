namespace Clankdown.Compatibility;

/// <summary>A text of older menus, and how large it is written; 0: as usual.</summary>
public sealed record MultiLangualObject(string m_strText, float m_fFontSize);
