using Sideline;

// Ground: what the ball bounces off everywhere. Basket: ring, board and post. ThreePointLine: found by rays that
// measure the way to it. Areas: measures only, which nothing ever strikes.
[assembly: Layers("Ground", "Basket", "Ball", "ThreePointLine", "Areas", "Character", "UI")]
