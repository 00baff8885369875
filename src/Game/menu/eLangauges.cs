namespace Clankdown.Game;

/// <summary>Languages in the order of the language selection.</summary>
public enum eLangauges
{
    English = 1,
    Spanish,
    Italian,
    French,
    German,
    Chinese,
    Korean,
    Japanese,
    Russian,
    Portuguese,
}
