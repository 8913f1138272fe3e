using Zel.Network;

namespace Zel.Server;

/// <summary>Takes what players answer on the page of questions.</summary>
internal static class Survey
{
    private const string Path = "answer_survey", Answers = "answers";
    private const int LongestAnswers = 2000, FriendPoints = 3, Thanks = 50;

    /// <summary>The key by which the page shows that it comes from here.</summary>
    [Fills("survey-key")]
    public static string Key(PageWork work, string argument) => Html.Text(WebEventKey.Calculate(Path, work.Installation.WebEventSalt));

    /// <summary>The first answers bring a small thank-you; later ones replace them.</summary>
    [Answers(Path, IsForPages = true)]
    public static void Take(Call call)
    {
        var answers = JsonWriter.Write(call.Body.Get<JsonObject>(Answers));
        if (answers.Length > LongestAnswers) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        var isFirst = call.Sql.Find<int>($"select count(*) from surveys where user_id = {call.UserId}") == 0;
        call.Sql.Run($"insert or replace into surveys (user_id, answers, answered_at) values ({call.UserId}, {answers}, {call.Time})");
        if (isFirst) InBox.Put(call, call.UserId, InBoxReason.REWARD, FriendPoints, Thanks);
        call.Answer("is_first", isFirst);
        call.Answer(Network.Key.user, Clubs.Get(call, call.UserId));
    }
}
