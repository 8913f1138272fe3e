using System.Security.Cryptography;
using Zel.Network;

namespace Zel.Server;

/// <summary>Brings a new club into the world.</summary>
internal static class Founding
{
    /// <summary>Players type it in to name a club: letters and digits that can't be mistaken for one another.</summary>
    private const string CodeLetters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int CodeLength = 9;

    /// <summary>The first phrases of each category.</summary>
    private const int FirstPhrase = 1, SecondPhrase = 101, ThirdPhrase = 201;

    /// <summary>A club at its very beginning, not yet kept.</summary>
    public static Club Begin(Work work) => new()
    {
        invitation_id = RandomNumberGenerator.GetString(CodeLetters, CodeLength),
        level = 1,
        league_id = 1,
        club_phrases_id1 = FirstPhrase,
        club_phrases_id2 = SecondPhrase,
        club_phrases_id3 = ThirdPhrase,
        tactical_training_id = Work.Constant("INIT_TACTICAL_TRAINING_ID"),
        played_at = work.NowText,
    };

    /// <summary>Keeps a club and gives it what it wears.</summary>
    public static void Keep(Work work, Club club)
    {
        club.id = (int)work.Sql.Insert(Clubs.Table, club);
        foreach (var item in Belongings(club)) Items.Give(work, club, item);
    }

    /// <summary>Founds a player's club: with a squad, money for the first draw, and a welcome in the in-box.</summary>
    public static void Welcome(Work work, Club club)
    {
        club.Money = Work.Constant("INIT_ZEL_POINT");
        club.greeting_point = Work.Constant("LOGIN_BONUS_FRIEND_POINT");
        Keep(work, club);

        var formation = FormationDataManager.Get(TacticalTrainingDataManager.Get(club.tactical_training_id).formation_id);
        var squad = new Squad(club.id);
        foreach (var (position, count) in Squad.Needs(formation))
        {
            var beginners = PcFootballerDataManager.AllData
                .Where(person => person.category_id == PcFootballerData.FOOTBALLER_CATEGORY.DEFAULT && person.position_id == position)
                .ToArray();
            work.Dice.Shuffle(beginners);
            foreach (var person in beginners.Take(count)) squad.Add(Footballers.Make(person, club.id));
        }
        squad.Join(work, formation);

        foreach (var item in LoginBonusItemDataManager.MakeItemList(Work.Constant("LOGIN_BONUS_FIRST_ID")))
            InBox.Put(work, club.id, InBoxReason.LOGIN, item.item_id, item.amount);
    }

    /// <summary>Moves a club to a home town, and so into the domain of the town's block.</summary>
    public static void Settle(Club club, int hometown) =>
        (club.hometown_id, club.domain_id) = (hometown, HometownDataManager.Get(hometown).blockData.id);

    /// <summary>The items of a club's emblem and kits.</summary>
    public static IEnumerable<int> Belongings(Club club) =>
        Kits.Pieces(club.field_uniform_items).Concat(Kits.Pieces(club.keeper_uniform_items))
            .Where(item => item > 0)
            .Append(EmblemDataManager.Get(club.emblem_id).item_id);
}
