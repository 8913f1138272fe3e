/*
 * Checks the inbox filter from two sides: a stored preference string is read by Load and written
 * back by Save, and a filter built in code is asked about the items of the game's data. The
 * constructor loads the game content those items come from. Preferences.Current is shared, so each
 * case writes its own string before it reads.
 */
using Zel.Network;
using Zel.Social;
using static Zel.Social.InboxFilterData;

namespace Zel.Tests;

public class InBoxFilterTests
{
    private const string Default = "1:1:1:1:1:1:1:1:1:1:1:0:0:0:0:0:0";

    public InBoxFilterTests() => GameContent.Load();

    [Theory]
    [InlineData("", Default)]
    [InlineData("0:1:1:1:0:1:1:1:1:1:1:3:2:4:7:5:1", "0:1:1:1:0:1:1:1:1:1:1:3:2:4:7:5:1")]
    [InlineData("0:1:1:1:0:1:1:1:1:1:1:3:2:4:7:5", "0:1:1:1:0:1:1:1:1:1:1:3:2:4:7:5:0")]
    [InlineData("0:1:1:1:0:1:1:1:1:1:1:3:2:4:7", Default)]
    [InlineData("0:1:x:1:0:1:1:1:1:1:1:3:2:4:7:5:1", Default)]
    [InlineData("0:1:1:1:0:1:1:1:1:1:1:3:2:4:7:5:4", Default)]
    [InlineData("0:1:1:1:0:1:1:1:1:1:1:3:2:-4:7:5:1", Default)]
    public void What_was_stored_is_read_or_gives_way_to_the_defaults(string stored, string understood)
    {
        Preferences.Current.SetString(Setting, stored);
        // Load is judged by what Save writes back: sixteen numbers gain a final 0, while fifteen
        // numbers, a letter, a negative number or a last number of 4 bring back the whole default
        // string.
        Load().Save();
        Assert.Equal(understood, Preferences.Current.GetString(Setting));
    }

    [Fact]
    public void An_item_needs_all_its_groups_and_a_ball_its_level()
    {
        var filter = new InboxFilterData { [Criterion.SkillBallLevel] = 3, [Criterion.CoachLevel] = 2, [Criterion.Rarity] = 7 };
        filter.myIsEnableItemFilter[(int)ITEM_FILTER.OTHER] = false;
        var shown = ItemDataManager.AllData.Where(item => filter.Shows(new() { target_type = ItemType.ITEM, target_id = item.id }))
            .ToLookup(item => item.category_id);

        // The last digit of a ball's id is held against the level asked for, so 3 alone may
        // remain. CoachLevel 2 and Rarity 7 hide no coach.
        Assert.Equal([3], shown[ItemCategoryId.SKILL_BALL].Select(item => item.id % 10).Distinct());
        Assert.Empty(shown[ItemCategoryId.FOR_EXTEND_FOOTBALLER_LEVEL_LIMIT]);
        Assert.Equal(ItemDataManager.GetItemCountFromCategoryID(ItemCategoryId.COACH), shown[ItemCategoryId.COACH].Count());
        Assert.True(filter.Shows(new() { target_type = ItemType.BC_FOOTBALLER }));
    }
}
