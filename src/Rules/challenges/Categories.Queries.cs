/*
 * Looks categories up by key and answers questions about them, giving an empty list or false where
 * the key is unknown, so callers need no null check.
 */
namespace Clankdown.Game;

/// <content>Further questions about the catalogue.</content>
public sealed partial class Categories
{
    public List<List<CChallenge>> GroupsInCategory(string key) => [.. Named(key)?.m_groups ?? []];
    public List<CChallenge> ChallengesInGroup(string catkey, int groupID) => Named(catkey)?.GetChallengesInGroup(groupID) ?? [];
    public List<CCategory> ListOfCategoriesVisible() => m_categories.FindAll(category => category.IsVisible);
    public bool IsCategoryUnlocked(string key) => Named(key)?.IsUnlocked == true;

    /// <summary>
    /// Globals.Equals ignores case and surrounding spaces; of several matching categories the first
    /// wins.
    /// </summary>
    CCategory? Named(string key) => m_categories.Find(category => Globals.Equals(category.m_sKey, key));
}
