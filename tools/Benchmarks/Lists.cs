/*
 * Builds two scroll views that differ only in their number of rows and sets the time for scrolling
 * the long one against that for the short one. Scrolling returns an action that moves its list by
 * one step and runs one frame, and Run hands that action to Program for timing and counting bytes.
 * The loop is reset before the second list is built.
 */
using GameUI;

namespace Benchmarks;

/// <summary>Scrolls a long and a short list by one row every five frames.</summary>
sealed class Lists : IBenchmark
{
    const int Short = 20, Long = 10_000;

    public IEnumerable<Row> Run()
    {
        var few = Scrolling(Short);
        var shortTime = Program.Time(few);
        GameLoop.Reset();
        var many = Scrolling(Long);
        var longTime = Program.Time(many);
        yield return new($"scrolling {Long} rows beside {Short}", $"{longTime / shortTime:0.0} times", "1 time");
        yield return new($"scrolling {Long} rows: allocated", $"{Program.Bytes(many)} bytes", "0 bytes");
    }

    static Action Scrolling(int count)
    {
        var canvas = SteadyFrame.Widgets(0);
        var view = SceneObject.NewRect("List", canvas.Place).Add<ScrollView>();
        view.Object.Rect!.Size = new(1000, 1200);
        var list = SceneObject.NewRect("Content", view.Place).Add<LoopListContent>();
        view.Content = list.Object.Rect;
        (list.item, list.cellHeight, list.cellWidth) = (ListItemName.DescriptionItem, 100, 1000);
        list.setData(Enumerable.Range(0, count).Select(i => $"第{i}封信").ToList(), _isIenum: false);

        // The furthest offset is the content's height less the view's 1200: 800 for 20 rows,
        // 998,800 for 10,000.
        var end = count * list.cellHeight - 1200;
        var step = list.cellHeight / 5;
        return () =>
        {
            // Turning before the step keeps the offset within 0 and end. With 20 rows the
            // direction changes after 40 steps of 20.
            if (list.BarValue + step < 0 || list.BarValue + step > end)
                step = -step;
            list.BarValue += step;
            GameLoop.RunFrame(1 / 60f);
        };
    }
}
