using Zel.Match;
using static Zel.Match.FieldPlayer;

namespace Zel.Tests;

public sealed class PlaceBonusTests : IDisposable
{
    private readonly OtherTable constants;

    public PlaceBonusTests()
    {
        GameContent.Load();
        constants = new OtherTable(MatchConstantDataManager.Instance,
            ("BASE_TACTICAL_BONUS_FACTOR", 0.5f), ("MAX_TACTICAL_BONUS_RATE", 0.5f), ("GK_DEFENSE_BONUS_DENOMI", 100),
            ("BASE_TACTICAL_BONUS_DENOMI", 100), ("ADDITIONAL_POSITION_BONUS_COEFFICIENT", 0.1f));
    }

    public void Dispose() => constants.Dispose();

    [Theory]
    [InlineData(50, 40, 0.1f, 11)] // (1.4 x 1.5 x 0.5 x 1.4) x (0.2 x 40) = 11.76
    [InlineData(40, 50, 0.1f, 13)] // (1.4 x 1.4 x 0.5 x 1.4) x (0.2 x 50) = 13.72: his tactics bind him
    [InlineData(50, 40, 0.9f, 20)] // half of the ability at most
    [InlineData(50, 40, 0, 0)]
    [InlineData(50, 40, -0.1f, -5)] // 1.47 x -4: nothing is added to what a place costs
    public void A_place_is_worth_more_to_who_understands_tactics(int tactics, int parameter, float rate, int bonus) =>
        Assert.Equal(bonus, PlaceBonus.GetBonusPoint(tactics, parameter, rate));

    [Theory]
    [InlineData(0.1f, 60, 4, 10)] // 5 by the place; 1.47 x 0.15 x 40 = 8 by the keeper, of which as much again counts
    [InlineData(0.2f, 60, 4, 19)] // 11 + 8
    [InlineData(0.3f, 90, 3, 20)] // half of the ability at most
    [InlineData(0.2f, 0, 4, 11)]
    public void The_back_line_gains_by_its_keeper(float rate, int keeperDefense, int lastLine, int bonus) =>
        Assert.Equal(bonus, PlaceBonus.GetDefenseLineBonus(50, 40, rate, keeperDefense, lastLine));

    [Theory]
    [InlineData(104, 112, 10, 0, 0, 0)] // kick 61 against speed 60, and his kicks
    [InlineData(104, 104, 0, 10, 0, 0)]
    [InlineData(205, 211, 0, 0, 9, 0)] // 9 points faster than his passes are good
    [InlineData(205, 205, 0, 8, 9, 1)]
    [InlineData(306, 311, 0, 0, 1, 0)]
    [InlineData(110, 108, 5, 5, 0, 0)]
    [InlineData(110, 110, 4, 5, 0, 0)]
    [InlineData(110, 110, 0, 0, 0, 0)]
    [InlineData(102, 102, 50, 0, 50, 0)]
    public void Footballers_play_a_place_their_own_way(int place, int played, int first, int second, int faster, int creator)
    {
        var skills = new Dictionary<SkillGroupCategory, int>
        {
            [SkillGroupCategory.PS_PlaceKicker] = first,
            [SkillGroupCategory.PS_CenterForward] = first,
            [SkillGroupCategory.PS_SideHalf] = second,
            [SkillGroupCategory.PS_Striker] = second,
            [SkillGroupCategory.PS_SideAttacker] = second + creator,
        };
        var parameters = Enumerable.Repeat(60, 12).ToArray();
        parameters[(int)parameterIDs.Agility] += faster;
        Assert.Equal(played, PlaceVariant.Choose(place, parameters, group => skills.GetValueOrDefault(group)));
    }
}
