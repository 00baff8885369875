namespace Clankdown.Game;

/// <summary>A kind of challenges, in groups.</summary>
public sealed partial class CCategory
{
    public List<List<CChallenge>> m_groups = [];
}
