using System.Net;
using System.Text;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The makers' web pages, in the language of the browser: news, noticeboard, other games and small print.</summary>
sealed class Site(ContentFolder content)
{
    const string Look = "page.html", UsualLanguage = "English";

    public Answer News(Question question) => Page(question, "ui_news", Numbered(question, "ui_news_{0}_title", "ui_news_{0}_text"));

    /// <summary>Shows the tips of the loading screen.</summary>
    public Answer Noticeboard(Question question) => Page(question, "ui_open_forum", Numbered(question, "", "tip_text_{0}"));

    /// <summary>The makers' other games.</summary>
    public Answer OtherGames(Question question) => Page(question, "ui_other_games", Numbered(question, "ui_game_{0}_name", "ui_game_{0}_end"));

    public Answer SmallPrint(Question question) => Page(question, "ui_settings_terms",
        [("terms_btn_text", "terms_desc_text1"), ("privacy_btn_text", "privacy_desc_text1"), ("eula_btn_text", "eula_desc_text1")]);

    /// <summary>All numbered texts, from 1 on.</summary>
    IEnumerable<(string Title, string Text)> Numbered(Question question, string title, string text)
    {
        for (int i = 1; Say(question, string.Format(text, i)) != ""; i++)
            yield return (string.Format(title, i), string.Format(text, i));
    }

    Answer Page(Question question, string heading, IEnumerable<(string Title, string Text)> notes)
    {
        if (ServiceFile.Bytes(content, Look) is not { } look)
            return Answer.None;

        string all = string.Concat(notes.Select(note =>
            $"<article>{(note.Title == "" ? "" : $"<h2>{Say(question, note.Title)}</h2>")}{Say(question, note.Text)}</article>"));
        string page = Encoding.UTF8.GetString(look).Replace("{heading}", Say(question, heading)).Replace("{notes}", all);
        return new(page) { Headers = { ["Content-Type"] = "text/html; charset=utf-8" } };
    }

    string Say(Question question, string key) =>
        WebUtility.HtmlEncode(Words.Of(content, "@" + key,
            question.Languages.Select(Texts.LanguageOf).FirstOrDefault(known => known != null) ?? UsualLanguage));
}
