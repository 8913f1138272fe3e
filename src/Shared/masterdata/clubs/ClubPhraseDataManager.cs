/*
 * Lists motto pieces by category; an unknown category gives an empty array.
 */
namespace Zel;

public class ClubPhraseDataManager() : ManagerBase<ClubPhraseDataManager, ClubPhraseData>("club_phrases")
{
    public static ClubPhraseData[] MakeList(int category) => [.. AllData.Where(phrase => phrase.category_id == category)];
}
